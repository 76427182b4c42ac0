// What score events say that has no key of its own.
public static partial class StringTable
{
    public static string NoMoreScoreEvents = "", ScoreRoomTooLate = "";
}
