using System.Collections;

namespace Engine;

/// <summary>Runs all coroutines in the order in which they were started.</summary>
static class TaskRunner
{
    static readonly List<TaskHandle> Tasks = [];

    /// <summary>Whether a coroutine waits for the end of a frame, for example to read its picture.</summary>
    public static bool IsFrameAwaited => Tasks.Exists(static task => task.WaitsForEndOfFrame);

    public static TaskHandle Start(Component owner, IEnumerator steps)
    {
        var task = new TaskHandle(owner, steps);
        if (owner.Object is null || !owner.Object.ActiveInHierarchy || owner.IsDestroyed)
        {
            Log.Warning("engine", $"A task of {owner.GetType().Name} was not started: '{owner.Object?.Name}' is not active.");
            task.Stop();
            return task;
        }
        task.Run();
        if (!task.IsDone)
            Tasks.Add(task);
        return task;
    }

    public static void StopAll(Component owner)
    {
        for (var i = 0; i < Tasks.Count; i++)
        {
            if (Tasks[i].Owner == owner)
                Tasks[i].Stop();
        }
    }

    /// <summary>
    /// Continues all coroutines whose wait is over. If a coroutine waits for another one, it continues in the same frame in which the other
    /// one ends.
    /// </summary>
    public static void RunDue()
    {
        var count = Tasks.Count;
        for (var i = 0; i < count; i++)
            Tasks[i].Resume();
        for (var again = true; again;)
        {
            again = false;
            for (var i = 0; i < Tasks.Count; i++)
                again |= Tasks[i].WaitsForEndedTask && Tasks[i].Resume();
        }
        Tasks.RemoveAll(static t => t.IsDone);
    }

    public static void RunEndOfFrame()
    {
        var count = Tasks.Count;
        for (var i = 0; i < count; i++)
        {
            if (Tasks[i].WaitsForEndOfFrame)
                Tasks[i].Resume();
        }
    }

    public static void Reset()
    {
        // Reads the length of the list each time, because a coroutine that is being stopped may start others.
        for (var i = 0; i < Tasks.Count; i++)
            Tasks[i].Stop();
        Tasks.Clear();
    }
}
