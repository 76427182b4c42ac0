using System.Collections;

// The models of monsters and mounts. They outlast a field, so that the next one begins sooner.
public sealed partial class MobManager
{
    readonly ModelCache _monsterModels = new(name => $"{GameConstants.RESOURCE_PATH_MOB}{name}/{name}{LowSuffix}");
    readonly ModelCache _mountModels = new(name => name + LowSuffix);

    static string LowSuffix => SceneManager.inst.graphicConfig.LowMonsterSuffix;

    public SceneObject? GetMonsterMesh(string meshName) => _monsterModels.Find(meshName);
    public SceneObject? GetMountMesh(string meshName) => _mountModels.Find(meshName);

    /// <summary>The model if it is in memory; if not, it will be soon.</summary>
    public SceneObject? GetMonsterMeshOrLoad(string meshName)
    {
        var mesh = GetMonsterMesh(meshName);
        if (mesh is null)
            StartTask(LoadMonsterResourceToCache(meshName));
        return mesh;
    }

    public IEnumerator LoadMonsterResourceToCache(string meshName) => _monsterModels.Load(meshName);
    public IEnumerator LoadMountResourceToCache(string meshName) => _mountModels.Load(meshName);

    public void AddMonsterCache(string meshName, SceneObject model) => _monsterModels.Add(meshName, model);

    public void ClearCache()
    {
        _monsterModels.Clear();
        _mountModels.Clear();
    }

    void TrimModels()
    {
        var constants = GlobalResources.instance.constData;
        _monsterModels.Trim(constants.GetValue("ClientConst_MobModelCashCount", 50));
        _mountModels.Trim(constants.GetValue("ClientConst_MountModelCashCount", 10));
    }
}
