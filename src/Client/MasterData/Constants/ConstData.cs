/// <summary>The game's tunable numbers and switches. To add one, write a property for it into the file for its topic.</summary>
public sealed partial class ConstData : ConstTable
{
    /// <summary>Seconds before the "connecting" dialog becomes visible.</summary>
    public static float connectDialogShowDelay => GlobalResources.instance.constData.connectDialogDelay;

    float connectDialogDelay => GetValue("ClientConst_ConnectDialogShowDelay", 0.5f);
}
