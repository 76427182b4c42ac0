public static partial class GameConstants
{
    public enum PlayerType { Empty, Pc, Opc, Npc, Mob }

    /// <summary>Side of a character. Each side of a room has its own number.</summary>
    public enum TeamType { Empty = 0, Pc = 1, Mob = 255 }

    /// <summary>Ways in which a window can be closed.</summary>
    public enum WindowResult { Close, Update, InfoUpdate, Back, LOW_DP }
}
