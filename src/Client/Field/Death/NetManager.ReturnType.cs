public partial class NetManager
{
    /// <summary>Choices of a dead player.</summary>
    public enum ReturnType
    {
        /// <summary>Go home.</summary>
        Return,
        /// <summary>Get up where the character lies.</summary>
        Revive,
        /// <summary>Nothing more to do, since an item has revived the character.</summary>
        ReviveItem,
        /// <summary>Ask the player again.</summary>
        Retry,
    }
}
