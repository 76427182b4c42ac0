using System.Globalization;

public partial class CommonApi
{
    /// <summary>Requests the tutorial lessons that the player's own character has finished.</summary>
    public static TaskHandle GetLessonsStart(Action<int[]> dst) =>
        GameCommandApi.CallCommand(answer =>
            dst([.. answer.Where(number => number.Length > 0).Select(number => int.Parse(number, CultureInfo.InvariantCulture))]), "GetLessons");

    public static void FinishLesson(int lesson) => GameCommandApi.RequestCommand("FinishLesson", lesson);
}
