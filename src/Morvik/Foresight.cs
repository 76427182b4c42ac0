using System.Runtime;

namespace Morvik;

/// <summary>
/// Remembers which methods each scene needs, so that the runtime can compile them in the background when the program starts the next time.
/// Compiling them on demand would take a third of the time until the title screen appears, and cause a stutter whenever something happens
/// for the first time.
/// </summary>
static class Foresight
{
    static readonly HashSet<string> Begun = [];

    /// <summary>
    /// Starts to record the used methods. The record is stored in the cache folder. If the folder cannot be written, the game only starts
    /// more slowly.
    /// </summary>
    public static void Start()
    {
        try
        {
            ProfileOptimization.SetProfileRoot(Directory.CreateDirectory(Path.Combine(UserFolders.Cache, "compiled")).FullName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("start", $"What the start compiles cannot be kept for the next one: {e.Message}");
            return;
        }
        Begin("start");
        Scenes.Opened += static scene =>
        {
            // Scenes that are loaded on top of another one are recorded as a part of it.
            if (Scenes.All.Count == 1)
                Begin(scene.Name);
        };
    }

    // Records only the first visit to a scene, because its methods are already compiled on later visits.
    static void Begin(string scene)
    {
        if (Begun.Add(scene))
            ProfileOptimization.StartProfile(scene);
    }
}
