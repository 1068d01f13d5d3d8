const IMAGE_TYPES = ['jpg', 'jpeg', 'png', 'gif', 'bmp', 'webp'];

export interface Attachment {
  id: number;
  url: string;
  fileName: string;
  /** "pdf", "docx" …; the whole name of a file without an extension. */
  type: string;
  isImage: boolean;
}

/** Reads the server's comma-separated file addresses. */
export const parseAttachments = (list: string): Attachment[] =>
  list.split(',').map((entry, id) => {
    const url = entry.trim();
    const fileName = url.slice(url.lastIndexOf('/') + 1);
    const type = fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();
    return { id, url, fileName, type, isImage: IMAGE_TYPES.includes(type) };
  });
