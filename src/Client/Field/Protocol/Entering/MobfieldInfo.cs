/// <summary>A channel of a field.</summary>
public struct MobfieldInfo
{
    public int field_no;
    public int channel;

    /// <summary>Load of the channel in percent.</summary>
    public int connection_status_percent;
}
