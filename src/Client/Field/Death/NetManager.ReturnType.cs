public partial class NetManager
{
    /// <summary>A dead player's choice of how to go on.</summary>
    public enum ReturnType
    {
        /// <summary>Return to the home point.</summary>
        Return,
        /// <summary>Revive at the place of death.</summary>
        Revive,
        /// <summary>Nothing more to do, because an item has already revived the character.</summary>
        ReviveItem,
        /// <summary>Ask the player again.</summary>
        Retry,
    }
}
