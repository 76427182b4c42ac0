/// <summary>The game's tunable numbers and switches. To add one, write a property for it into the file of its subject.</summary>
public sealed partial class ConstData : ConstTable
{
    static bool canReadConstData => GlobalResources.instance.constData.elementCount > 0;

    /// <summary>Seconds before the connect dialog shows its picture.</summary>
    public static float connectDialogShowDelay => canReadConstData ? GlobalResources.instance.constData.connectDialogDelay : 0.5f;

    float connectDialogDelay => GetValue("ClientConst_ConnectDialogShowDelay", 0.5f);
}
