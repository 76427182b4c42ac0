public partial class NetManager
{
    /// <summary>What a dead player wants.</summary>
    public enum ReturnType
    {
        /// <summary>To go home.</summary>
        Return,
        /// <summary>To get up where it lies.</summary>
        Revive,
        /// <summary>Nothing more: an item has brought it back.</summary>
        ReviveItem,
        /// <summary>To be asked again.</summary>
        Retry,
    }
}
