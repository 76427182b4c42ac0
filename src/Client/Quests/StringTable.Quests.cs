public static partial class StringTable
{
    public static string
        LessonByKeys = "", LessonByTouch = "", LessonOnSlot = "", NoQuestTaken = "", GroupIsGathering = "", QuestItemsAreLocked = "", QuestIsOver = "",
        BrannockLesson = "", BagHoldsBetterGear = "";
}
