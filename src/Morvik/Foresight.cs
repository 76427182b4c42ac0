using System.Runtime;

namespace Morvik;

/// <summary>
/// What the runtime had to compile in a scene it compiles beside the frames the next time, before it is needed. Else that would be
/// a third of the way to the title, and a jerk whenever something happens for the first time.
/// </summary>
static class Foresight
{
    static readonly HashSet<string> Begun = [];

    /// <summary>Keeps what it learns in a folder.</summary>
    public static void Start(string folder)
    {
        ProfileOptimization.SetProfileRoot(Directory.CreateDirectory(folder).FullName);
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
