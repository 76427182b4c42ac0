using System.Collections;
using static AssetBundleManager;

/// <summary>Makes models out of looks.</summary>
public static partial class avatargen
{
    /// <summary>The sex of a look that shows nobody.</summary>
    public const int EmptyAvatarSexNo = -1;

    const string
        m_baseGOTemplate = "avatar/base/cm_0001_base",
        maleTempAvatarPath = "avatar/m/m_cm_0006/m_m1_0006_ctb",
        femaleTempAvatarPath = "avatar/f/f_cm_0006/f_m1_0006_ctb";

    static SceneObject? baseGOTemplate, maleTempAvatarMaster, femaleTempAvatarMaster;

    public static void Init()
    {
    }

    /// <summary>Ends when the skeleton that all share and the models that stand in for unfinished ones are there.</summary>
    public static IEnumerator PrepareLODObjectTask()
    {
        yield return LoadResident(m_baseGOTemplate, found => baseGOTemplate = found);
        yield return LoadResident(maleTempAvatarPath, found => maleTempAvatarMaster = found);
        yield return LoadResident(femaleTempAvatarPath, found => femaleTempAvatarMaster = found);
    }

    /// <summary>A new body without anything on it.</summary>
    public static SceneObject GetNullAvatarModel() => baseGOTemplate.Exists() ? baseGOTemplate.Clone() : new SceneObject("nobody");

    /// <summary>A new model that stands in for one that is not wanted or not ready.</summary>
    public static SceneObject GetTempAvatarModel(int sexNo)
    {
        var master = sexNo switch { 0 => maleTempAvatarMaster, 1 => femaleTempAvatarMaster, _ => null };
        return master.Exists() ? master.Clone() : GetNullAvatarModel();
    }

    static TaskHandle LoadResident(string path, Action<SceneObject?> found) =>
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => found(asset as SceneObject), path, LoadPriority.Interrupt, CacheLifeTime.Resident);
}
