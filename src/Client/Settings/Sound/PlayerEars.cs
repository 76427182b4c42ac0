/// <summary>The player hears from where the own character stands, with the sides as the camera shows them.</summary>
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
