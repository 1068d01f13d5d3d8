/** Loaded before a program that another one starts over a channel: ends it when the other has ended, however. */
if (process.channel) {
  process.on('disconnect', () => process.exit());
  // The channel alone is no reason to stay.
  process.channel.unref();
}
