// Texts about score events that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    public static string NoMoreScoreEvents = "", ScoreRoomTooLate = "";
}
