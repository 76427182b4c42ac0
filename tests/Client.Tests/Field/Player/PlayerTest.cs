/// <summary>
/// Base class for tests in which the player controls the character. The character and its camera face along +z, and key presses reach the
/// character through the main screen.
/// </summary>
public abstract class PlayerTest : HudTest
{
    protected const float Frame = 0.02f;

    protected PlayerTest()
    {
        SceneManager.inst.currentField = new() { disp_bar_info = true };
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        var slots = ShortCutManager.m_inst!.shortcutControllers;
        slots[4].ShortCutSet(ShortcutKind.Jump, new());
        slots[5].ShortCutSet(ShortcutKind.Step, new());
        own.SetPositionImmediate(Vector3.Zero, default);
        own.playerCamera.Enabled = true;
        own.playerCamera.ResetRotation();
        Play(1);
        server.Received.Clear();
    }

    protected static void Play(double seconds)
    {
        for (var end = Clock.Now + seconds - Frame / 2; Clock.Now < end;)
            GameLoop.Step(Frame);
    }

    protected static void Hold(KeyCode key, double seconds)
    {
        Input.SetKey(key, true);
        Play(seconds);
        Input.SetKey(key, false);
    }

    /// <summary>Requests of a class that the server has received since the last call.</summary>
    protected T[] Heard<T>() where T : RequestPacket
    {
        T[] heard = [.. server.Received.OfType<T>()];
        server.Received.RemoveAll(request => request is T);
        return heard;
    }

    protected static void Wall(float x, float z, float width, float depth) =>
        new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(x, 0.5f, z), Size = new(width, 1, depth) });
}
