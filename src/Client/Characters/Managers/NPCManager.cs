using System.Collections;

/// <summary>The people and things of the field that can be talked to.</summary>
public sealed partial class NPCManager : Component
{
    readonly List<NPCController> npcList = [];
    SceneObject? _root;

    public GameEvent<NPCController> onAdd { get; } = new();

    public NPCController? Find(Predicate<NPCController> predicate) => npcList.Find(predicate);
    public List<NPCController> FindAll(Predicate<NPCController> predicate) => npcList.FindAll(predicate);

    /// <summary>Places somebody; the look follows with <see cref="InitEmptyNPCTask"/>.</summary>
    public NPCController? CreateEmptyNPC(NPCElement row)
    {
        if (!_root.Exists())
            _root = new("SpownNpcRoot");
        var npc = new SceneObject(row.name, _root).Add<NPCController>();
        npc.Init(row);
        npcList.Add(npc);
        onAdd.Raise(npc);
        return npc;
    }

    /// <summary>Gives somebody the look of its record, if that can be had.</summary>
    public IEnumerator InitEmptyNPCTask(Action<NPCController?> callback, NPCController? npc)
    {
        if (npc.Exists() && npc.NpcElement.modelPath is { Length: > 0 } path)
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
            {
                if (asset is SceneObject model && npc.Exists())
                    npc.SetAvatar(model.Clone(), npc.avatarDisplay, SceneManager.inst.graphicConfig.quality_Npc);
            }, path + SceneManager.inst.graphicConfig.LowNpcSuffix, AssetBundleManager.LoadPriority.Normal, AssetBundleManager.CacheLifeTime.Scene);
        callback(npc);
    }

    public IEnumerator CheckDisp(NPCController npc)
    {
        yield break;
    }

    public void Reset()
    {
        foreach (var npc in npcList)
            if (npc.Exists())
                npc.Object.Destroy();
        npcList.Clear();
    }
}
