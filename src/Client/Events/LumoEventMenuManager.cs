using System.Collections;

/// <summary>The menu of an event between teams. There is none yet.</summary>
public static class LumoEventMenuManager
{
    public static bool isRunning => false;

    public static IEnumerator CreateLumoEventMenu()
    {
        yield break;
    }

    public static void Delete()
    {
    }
}
