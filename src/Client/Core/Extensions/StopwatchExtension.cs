/*
 * Forwards Restop to the engine stopwatch's own Reset and adds no logic.
 */
namespace SystemExtension.Diagnostics.Stopwatch;

public static class Extension
{
    public static void Restop(this Engine.Stopwatch stopwatch) => stopwatch.Reset();
}
