/// <summary>Position from which the player hears the game: that of their own character. Left and right depend on the camera.</summary>
public sealed class PlayerEars : Component
{
    AudioListener _listener = null!;

    protected override void OnCreate() => _listener = new SceneObject("Ears", Object).Add<AudioListener>();

    protected override void OnStart() => SoundManager.instance.audioListenerTransform = Transform;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera)
            _listener.Transform.Rotation = camera.Transform.Rotation;
    }
}
