public static partial class GameConstants
{
    public enum PlayerType { Empty, Pc, Opc, Npc, Mob }

    /// <summary>Team of a character. Each team of a room has its own number.</summary>
    public enum TeamType { Empty = 0, Pc = 1, Mob = 255 }

    /// <summary>Results with which a window can be closed.</summary>
    public enum WindowResult { Close, Update, InfoUpdate, Back, LOW_DP }
}
