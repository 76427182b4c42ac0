using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Numbers of gained experience that rise over defeated monsters.</summary>
[HookOrder(Late = 700)]
public partial class ExpView : Component
{
    static ExpView? instance;

    readonly List<DispLabel> dispLabelList = [];
    bool createdThisFrame;

    public static ExpView Instance => instance.Exists() ? instance : instance = Create();

    [field: Bound] public Text labelTemplate { get; } = null!;

    static string DispFormat_Exp => $"<color=#FFA040>{{0:#,0}}{GameConstants.expPrefix}</color>";
    static string DispFormat_Jexp => $"<color=#40D0FF>{{0:#,0}}{GameConstants.jexpPrefix}</color>";
    static string DispFormat_ExpJexp => DispFormat_Exp + "\n" + DispFormat_Jexp.Replace("{0", "{1");

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => Instance.DestroyAll());

    public static ExpView Create() => UIUtil.CreateUI<ExpView>("GELM/ExpView/ExpView", CanvasManager.Layer.LifeBar);

    public void AddExpDisp(ExpResponsePacket packet, FieldPlayerController targetMob)
    {
        if (!SceneManager.inst.uiConfig.expHeadPalenShow || packet.inGotExp == 0 && packet.inGotJobExp == 0)
            return;
        dispLabelList.Add(new(packet, targetMob.Transform.Position + new Vector3(0, targetMob.tall * (1 + targetMob.ScaleAdd) * 0.75f, 0)));
    }

    public void DestroyAll()
    {
        foreach (var entry in dispLabelList)
            entry.label?.Object.Destroy();
        dispLabelList.Clear();
    }

    public static string GetDispString(ExpResponsePacket packet) => (packet.inGotExp >= 1, packet.inGotJobExp >= 1) switch
    {
        (false, false) => "",
        (false, true) => string.Format(CultureInfo.InvariantCulture, DispFormat_Jexp, packet.inGotJobExp),
        (true, false) => string.Format(CultureInfo.InvariantCulture, DispFormat_Exp, packet.inGotExp),
        _ => string.Format(CultureInfo.InvariantCulture, DispFormat_ExpJexp, packet.inGotExp, packet.inGotJobExp),
    };
}
