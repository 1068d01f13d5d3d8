package com.facebook.react.modules.network

import okhttp3.OkHttpClient

/** The part of React Native's class that apps call, without Android around it. */
class NetworkingModule {
  companion object {
    private val shared = OkHttpClient()
    private var customBuilder: CustomClientBuilder? = null

    @JvmStatic
    fun setCustomClientBuilder(builder: CustomClientBuilder?) {
      customBuilder = builder
    }

    /** Each request gets a client of its own, made from the one that all share. */
    fun buildClient(): OkHttpClient.Builder =
      shared.newBuilder().also { customBuilder?.apply(it) }
  }
}
