/*
 * Keeps a list of experience gains and turns each into a short-lived label. AddExpDisp only stores
 * the packet and a fixed point in the world. OnLateUpdate then takes each entry through its stages
 * in Advance: waiting for a label, a hidden delay, rising and fading, and removal. The lifeTime of
 * an entry drives these stages, running from -0.2 to 1 second. When NetManager reports that the
 * character left, all entries are dropped at once.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;

/// <summary>Shows gained experience as numbers that rise above defeated monsters.</summary>
[HookOrder(Late = 700)]
public class ExpView : Component
{
    // Delay in seconds before a number appears; seconds for which it is visible.
    const float waitTime = 0.2f, viewTime = 1;
    const float RisePerSecond = 135;

    static ExpView? instance;

    readonly List<DispLabel> dispLabelList = [];
    bool createdThisFrame;

    /// <summary>
    /// Creates the view on first use, and again if the previous one has been destroyed.
    /// </summary>
    public static ExpView Instance => instance.Exists() ? instance : instance = Create();

    [field: Bound] public Text labelTemplate { get; } = null!;

    static string DispFormat_Exp => $"<color=#FFA040>{"{0:#,0}".Named(GameConstants.expPrefix)}</color>";
    static string DispFormat_Jexp => $"<color=#40D0FF>{"{0:#,0}".Named(GameConstants.jexpPrefix)}</color>";
    /// <summary>
    /// The second half gets index 1, so that one call of string.Format can fill in both amounts.
    /// </summary>
    static string DispFormat_ExpJexp => DispFormat_Exp + "\n" + DispFormat_Jexp.Replace("{0", "{1");

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => Instance.DestroyAll());

    public static ExpView Create() => UIUtil.CreateUI<ExpView>("GELM/ExpView/ExpView", CanvasManager.Layer.LifeBar);

    public void AddExpDisp(ExpResponsePacket packet, FieldPlayerController targetMob)
    {
        if (!SceneManager.inst.uiConfig.expHeadPalenShow || packet.inGotExp == 0 && packet.inGotJobExp == 0)
            return;
        // Stores a point and not the monster, so the number keeps its place when the monster is
        // gone. With tall 2 and ScaleAdd 0.5, it lies 2 * 1.5 * 0.75 = 2.25 above the monster's
        // position.
        dispLabelList.Add(new(packet, targetMob.Transform.Position + new Vector3(0, targetMob.tall * (1 + targetMob.ScaleAdd) * 0.75f, 0)));
    }

    public void DestroyAll()
    {
        // Entries still waiting for their turn have no label yet.
        foreach (var entry in dispLabelList)
            entry.label?.Object.Destroy();
        dispLabelList.Clear();
    }

    /// <summary>
    /// An amount below 1 is left out; if both are left out, the text is empty.
    /// </summary>
    public static string GetDispString(ExpResponsePacket packet) => (packet.inGotExp >= 1, packet.inGotJobExp >= 1) switch
    {
        (false, false) => "",
        (false, true) => string.Format(CultureInfo.InvariantCulture, DispFormat_Jexp, packet.inGotJobExp),
        (true, false) => string.Format(CultureInfo.InvariantCulture, DispFormat_Exp, packet.inGotExp),
        _ => string.Format(CultureInfo.InvariantCulture, DispFormat_ExpJexp, packet.inGotExp, packet.inGotJobExp),
    };

    sealed class DispLabel(ExpResponsePacket packet, Vector3 position)
    {
        public readonly ExpResponsePacket packet = packet;
        public readonly Vector3 position = position;
        public Text? label;
        /// <summary>
        /// Seconds since the number became visible; negative during the delay.
        /// </summary>
        public float lifeTime;
    }

    protected override void OnLateUpdate()
    {
        // Without a main camera nothing advances, so the numbers continue from the same point
        // later.
        if (dispLabelList.Count == 0 || Camera.Main is null)
            return;
        createdThisFrame = false;
        dispLabelList.RemoveAll(entry => !Advance(entry, Camera.Main));
    }

    // Updates a number. Returns false when its time is over. At most one label is created per frame, because many monsters defeated at once
    // would otherwise cause a long frame.
    bool Advance(DispLabel entry, Camera mainCamera)
    {
        if (entry.label is null)
        {
            // The time of an entry starts only with its label. If ten monsters fall at once, the
            // tenth label is made in the tenth frame.
            if (!createdThisFrame)
                CreateLabel(entry);
            return true;
        }
        if (entry.lifeTime >= viewTime)
        {
            entry.label.Object.Destroy();
            return false;
        }
        // Place is not called during the delay. A number that is off the screen is hidden, but its
        // time runs on.
        entry.label.Object.Active = entry.lifeTime > 0 && Place(entry, mainCamera);
        entry.lifeTime += (float)Clock.Delta;
        return true;
    }

    void CreateLabel(DispLabel entry)
    {
        var made = labelTemplate.Object.Clone(Object);
        // Stays hidden until Advance has placed it, or it would show up at the position of the
        // template.
        made.Active = false;
        entry.label = made.Get<Text>()!;
        entry.label.Value = GetDispString(entry.packet);
        entry.lifeTime = -waitTime;
        createdThisFrame = true;
    }

    // Places a number above its monster. Returns false if that position is not on the screen.
    bool Place(DispLabel entry, Camera mainCamera)
    {
        var point = mainCamera.WorldToScreen(entry.position);
        // A depth of zero or less means that the point is not in front of the camera.
        if (point.Z <= 0 || point.X < 0 || point.Y < 0 || point.X > Screen.Main.Width || point.Y > Screen.Main.Height
            || !ScreenSpace.TryGetLocal(Object.Rect, new(point.X, point.Y), CanvasManager.instance.uiCamera, out var local))
            return false;
        // The rise follows from the time: after 0.5 seconds the number is 67.5 units above its
        // start.
        entry.label!.Rect.LocalPosition = new(local.X, local.Y + entry.lifeTime * RisePerSecond, 0);
        // The number is fully visible for 0.8 seconds, then it fades out.
        entry.label.Alpha = Math.Clamp((viewTime - entry.lifeTime) * 4.5f + 0.1f, 0, 1);
        return true;
    }
}
