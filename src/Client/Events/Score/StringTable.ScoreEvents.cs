// Texts about score events that the TableData enum does not list.
public static partial class StringTable
{
    public static string NoMoreScoreEvents = "", ScoreRoomTooLate = "";
}
