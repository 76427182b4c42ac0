/// <summary>A channel (one of several parallel copies) of a map.</summary>
public struct MobfieldInfo
{
    public int field_no;
    public int channel;

    /// <summary>Utilisation of the channel in percent.</summary>
    public int connection_status_percent;
}
