using System.Runtime;

namespace Morvik;

/// <summary>
/// Remembers which methods each scene needs, so that the runtime compiles them in the background at the next start. Compiling them on
/// demand would take a third of the way to the title, and a jerk whenever something happens for the first time.
/// </summary>
static class Foresight
{
    static readonly HashSet<string> Begun = [];

    /// <summary>
    /// Begins to record. The record lies in the cache folder; if that cannot be written, the game only starts more slowly.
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
            // Scenes that lie on top of others belong to the one below.
            if (Scenes.All.Count == 1)
                Begin(scene.Name);
        };
    }

    // Only the first visit to a scene is recorded, since its methods are already compiled on later ones.
    static void Begin(string scene)
    {
        if (Begun.Add(scene))
            ProfileOptimization.StartProfile(scene);
    }
}
