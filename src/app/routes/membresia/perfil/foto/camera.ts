import { Capacitor } from '@capacitor/core';

export const temCamera = () => Capacitor.isNativePlatform();

/** Whether the person has refused the application the camera: a photo then fails like one that was cancelled. */
export async function cameraRecusada(): Promise<boolean> {
  const { Camera } = await import('@capacitor/camera');
  return (await Camera.checkPermissions()).camera !== 'granted';
}

/** A new picture from the phone's camera, as a data address; fails when the person cancels. */
export async function fotografar(): Promise<string> {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera');
  // `getPhoto` is deprecated, but its successor gives the address of a file, which the web view may not read.
  const { base64String } = await Camera.getPhoto({
    quality: 50,
    width: 300,
    height: 300,
    // Android would hand the photo to another application's editor, in which it is often lost.
    allowEditing: Capacitor.getPlatform() === 'ios',
    correctOrientation: true,
    saveToGallery: false,
    resultType: CameraResultType.Base64,
    source: CameraSource.Camera,
  });
  if (!base64String) {
    throw new Error('A câmera não devolveu a foto.');
  }
  return `data:image/jpeg;base64,${base64String}`;
}
