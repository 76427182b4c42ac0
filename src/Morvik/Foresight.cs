using System.Runtime;

namespace Morvik;

/// <summary>
/// What the runtime had to compile in a scene it compiles beside the frames the next time, before it is needed. Else that would be
/// a third of the way to the title, and a jerk whenever something happens for the first time.
/// </summary>
static class Foresight
{
    static readonly HashSet<string> Begun = [];

    /// <summary>Keeps what it learns with what can be made again. Without a place for it the game only starts more slowly.</summary>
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
            // What lies on top of others belongs to them.
            if (Scenes.All.Count == 1)
                Begin(scene.Name);
        };
    }

    // Only the first time tells all that a scene needs.
    static void Begin(string scene)
    {
        if (Begun.Add(scene))
            ProfileOptimization.StartProfile(scene);
    }
}
