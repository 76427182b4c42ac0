using System.Collections;

// Models of monsters and mounts. They stay in memory when the map changes, so that the next map loads faster.
public partial class MobManager
{
    readonly ModelCache monsterModels = new(name => $"{GameConstants.RESOURCE_PATH_MOB}{name}/{name}{LowSuffix}");
    readonly ModelCache mountModels = new(name => name + LowSuffix);

    static string LowSuffix => SceneManager.inst.graphicConfig.LowMonsterSuffix;

    public SceneObject? GetMonsterMesh(string meshName) => monsterModels.Find(meshName);
    public SceneObject? GetMountMesh(string meshName) => mountModels.Find(meshName);

    /// <summary>Returns the model if it is in memory. Otherwise starts to load it and returns null.</summary>
    public SceneObject? GetMonsterMeshOrLoad(string meshName)
    {
        var mesh = GetMonsterMesh(meshName);
        if (mesh is null)
            StartTask(LoadMonsterResourceToCache(meshName));
        return mesh;
    }

    public IEnumerator LoadMonsterResourceToCache(string meshName) => monsterModels.Load(meshName);
    public IEnumerator LoadMountResourceToCache(string meshName) => mountModels.Load(meshName);

    public void AddMonsterCache(string meshName, SceneObject model) => monsterModels.Add(meshName, model);

    public void ClearCache()
    {
        monsterModels.Clear();
        mountModels.Clear();
    }

    void TrimModels()
    {
        var constants = GlobalResources.instance.constData;
        monsterModels.Trim(constants.mobModelCashCount);
        mountModels.Trim(constants.mountModelCashCount);
    }
}
