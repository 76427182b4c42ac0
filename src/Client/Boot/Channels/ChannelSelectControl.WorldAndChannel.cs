public partial class ChannelSelectControl
{
    /// <summary>A world with the channels of one of its fields.</summary>
    public struct WorldAndChannel
    {
        public int groupNo;
        public string? worldName;
        public MobfieldInfo[]? infos;
    }
}
