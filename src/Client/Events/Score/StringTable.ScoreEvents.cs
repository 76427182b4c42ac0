// Texts about score events. Their IDs are not in the TableData enum.
public static partial class StringTable
{
    public static string NoMoreScoreEvents = "", ScoreRoomTooLate = "";
}
