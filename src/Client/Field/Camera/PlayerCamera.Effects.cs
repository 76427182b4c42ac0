// Shakes and zooms shift the camera after its normal movement. The shift is undone before the camera moves on.
public partial class PlayerCamera
{
    CameraEffectController cameraEffectController = null!;
    bool isUpdatedPrevEffect;
    Vector3 savedPosition;
    Quaternion savedRotation;

    public void CallShake(float start, float exist, float vAmp, float vInterval, float hAmp, float hInterval, bool allowOverwrite, bool usePlaybackRate) =>
        cameraEffectController.CallShake(start, exist, vAmp, vInterval, hAmp, hInterval, 0, allowOverwrite, usePlaybackRate);

    public void CallShake(CameraShakeElement? row, bool allowOverwrite, bool usePlaybackRate) =>
        cameraEffectController.CallShake(row, allowOverwrite, usePlaybackRate);

    /// <summary>Starts a zoom that brings the camera nearer by a number of metres.</summary>
    public void CallZoom(float start, float exist, float moveVal, int linkedCameraID, bool usePlaybackRate) =>
        cameraEffectController.CallZoom(start, exist, distance, distance - moveVal, linkedCameraID, usePlaybackRate);

    public void CallZoom(CameraZoomElement? row, bool usePlaybackRate) => cameraEffectController.CallZoom(row, distance, usePlaybackRate);

    /// <summary>Darkens everything but the characters.</summary>
    public void CallFade(float existTime, bool usePlaybackRate) => cameraEffectController.CallFade(existTime, usePlaybackRate);

    public void SetCameraEffectPlaybackRate(float rate) => cameraEffectController.SetPlaybackRate(rate);

    void RemoveEffects()
    {
        if (!isUpdatedPrevEffect)
            return;
        var camera = Camera.Main!.Transform;
        camera.Position = savedPosition;
        camera.Rotation = savedRotation;
        isUpdatedPrevEffect = false;
    }

    void ShowEffects()
    {
        var camera = Camera.Main!.Transform;
        isUpdatedPrevEffect = cameraEffectController.IsZooming || cameraEffectController.IsShaking;
        savedPosition = camera.Position;
        savedRotation = camera.Rotation;
        cameraEffectController.UpdateEffects();
    }
}
