public static partial class GameConstants
{
    public enum PlayerType { Empty, Pc, Opc, Npc, Mob }

    /// <summary>The side of a character. Every side of a room has a number of its own.</summary>
    public enum TeamType { Empty = 0, Pc = 1, Mob = 255 }

    /// <summary>How a window was left.</summary>
    public enum WindowResult { Close, Update, InfoUpdate, Back, LOW_DP }
}
