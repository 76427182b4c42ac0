using System.Collections;

// Models of monsters and mounts. They stay in memory when the field changes, so that the next one loads faster.
public partial class MobManager
{
    readonly ModelCache monsterModels = new(name => $"{GameConstants.RESOURCE_PATH_MOB}{name}/{name}{LowSuffix}");
    readonly ModelCache mountModels = new(name => name + LowSuffix);

    static string LowSuffix => SceneManager.inst.graphicConfig.LowMonsterSuffix;

    public SceneObject? GetMonsterMesh(string meshName) => monsterModels.Find(meshName);
    public SceneObject? GetMountMesh(string meshName) => mountModels.Find(meshName);

    /// <summary>The model if it is in memory; otherwise null, and the model starts to load.</summary>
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
