/// <summary>
/// Base class for camera tests. The player's character stands at the origin and faces along +z, and the camera follows it.
/// </summary>
public abstract class CameraTest : FieldTest
{
    protected const float Frame = 0.02f;

    protected CameraTest()
    {
        GameLoop.Step();
        own.playerCamera.Enabled = true;
        own.playerCamera.ResetRotation();
    }

    protected static PlayerCamera follower => own.playerCamera;
    protected static Transform eye => Camera.Main!.Transform;
    protected static ControlConfig control => SceneManager.inst.controlConfig;

    /// <summary>Pitch and yaw of the camera, from -180 to 180 degrees.</summary>
    protected static (float pitch, float yaw) Look => (Angles.Difference(0, eye.WorldAngles.X), Angles.Difference(0, eye.WorldAngles.Y));

    /// <summary>Runs frames for some seconds, with the same camera input in each frame.</summary>
    protected static void Play(double seconds, Vector2 turn = default, float zoom = 0, Vector2 walk = default)
    {
        for (var end = Clock.Now + seconds - Frame / 2; Clock.Now < end;)
        {
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck0, walk);
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck1, turn);
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck2, new(0, zoom));
            GameLoop.Step(Frame);
        }
    }

    protected static void Wall(Vector3 middle, Vector3 size) =>
        new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = middle, Size = size });
}
