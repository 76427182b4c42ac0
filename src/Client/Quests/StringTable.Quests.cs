public static partial class StringTable
{
    public static string
        LessonByKeys = "", LessonByTouch = "", NoQuestTaken = "", GroupIsGathering = "";
}
