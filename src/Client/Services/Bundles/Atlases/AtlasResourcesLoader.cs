using System.Collections;

/// <summary>Loads the atlases with icons once, when the game starts.</summary>
public sealed class AtlasResourcesLoader : Component
{
    const string ItemAtlas = "ui/SpriteAtlas/IconAtlas02";
    const string EmotionAtlas = "ui/SpriteAtlas/EmotionAtlas";

    static readonly string[] SkillAtlases =
        [.. new[] { "Novice", "Boss", "Warrior", "Rogue", "Ranger", "Creator", "Majician", "Acolyte", "Wanderer", "Revenger", "Summoner", "Event" }
            .Select(job => $"ui/SpriteAtlas/SkillAtlas/{job}SkillAtlas01")];

    /// <summary>
    /// Loads the atlases. The callback receives the last error, or null on success; atlases that could not be loaded stay empty.
    /// </summary>
    public IEnumerator LoadSpriteAtlasTask(Action<string?> callback)
    {
        string? error = null;
        SpriteAtlas?[] items = [null], emotions = [null], skills = new SpriteAtlas?[SkillAtlases.Length];
        yield return Load(ItemAtlas, items, 0);
        yield return Load(EmotionAtlas, emotions, 0);
        foreach (var load in SkillAtlases.Select((path, i) => Load(path, skills, i)).ToArray())
            yield return load;

        AtlasResources.inst.Initialize(items, emotions, skills);
        callback(error);
        Object.Destroy();

        IWait Load(string path, SpriteAtlas?[] atlases, int index) => AssetBundleManager.instance.LoadAssetBundleObject((problem, atlas) =>
        {
            error = problem ?? error;
            atlases[index] = atlas as SpriteAtlas;
        }, path, AssetBundleManager.LoadPriority.Interrupt);
    }

    protected override void OnCreate() => Object.KeepAcrossScenes();
}
