using System.Collections;
using static AssetBundleManager;

public partial class CommonApi
{
    /// <summary>Builds a map in a separate scene. The callback receives the scene's root, or null if the map cannot be loaded.</summary>
    public static IEnumerator LoadMapScene(Action<SceneObject?> dst, string path)
    {
        string? error = null;
        MapScene? map = null;
        yield return LoadMapBundle((problem, found) => (error, map) = (problem, found), path);
        if (map is null)
        {
            Log.Error("field", $"The map '{path}' cannot be had: {error}.");
            dst(null);
            yield break;
        }
        SceneObject? root = null;
        Scenes.Define(map.Name, () =>
        {
            root = map.Create();
            map.ApplyLight();
            if (map.Time.Length == 0)
                root.Add<MapDaylight>();
            SurroundSound.Create(root, map.Ground);
            MapEffects.Create(root, map.Ground);
            Footing.Create(root, map.Ground);
            root.Add<FieldMusic>();
            MiniMapTexture.Add(root, map);
            MapFloors.Create(root, map);
            MapJumps.Create(root, map.Ground);
            MapChairs.Create(root, map.Ground);
            SceneLightProbes.Create(root, map.Ground);
            MapStages.Create(root, map.Ground);
        }, isBundled: true);
        var load = Scenes.Load(map.Name, onTop: true);
        yield return load;
        Scenes.Forget(map.Name);
        Scenes.Active = load.Scene!;
        dst(root);
    }

    public static TaskHandle? LoadMapResourceStart(Action<Dictionary<string, EngineObject?>> dst, MobfieldInResponse mobfieldin, params string[] add_resource_paths) =>
        CommonUtilBase.StartCoroutine(LoadMapResourceTask(dst, mobfieldin, add_resource_paths));

    /// <summary>
    /// Loads all resources of a map in advance, so that the game does not stall while playing. Resources that cannot be loaded are null in
    /// the result.
    /// </summary>
    public static IEnumerator LoadMapResourceTask(Action<Dictionary<string, EngineObject?>> dst, MobfieldInResponse mobfieldin, string[] add_resource_paths)
    {
        var field = GlobalResources.instance.fieldData.Find(mobfieldin.inFieldGeometryNumber);
        var paths = add_resource_paths.Prepend(field is null ? "" : FieldMusic.Of(field)).Where(path => path.Length > 0).Distinct().ToList();
        NetManager.inst.progress_max += paths.Count;
        var loaded = new Dictionary<string, EngineObject?>();
        foreach (var path in paths)
            AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
            {
                loaded[path] = asset;
                NetManager.inst.progress_current++;
            }, path, LoadPriority.Height, CacheLifeTime.Scene);
        // Objects from the tables are optional, so the map also loads without them.
        var things = GlobalResources.instance.fieldObjectData.GetResourcePaths(mobfieldin.inFieldNumber, SceneManager.serverTimeManager.EmulationTime,
            SceneManager.inst.graphicConfig.LowFieldObjectSuffix);
        foreach (var loading in Array.ConvertAll(things,
            path => AssetBundleManager.instance.LoadAssetBundleObject(
                (_, _) => { }, path, LoadPriority.Height, CacheLifeTime.Scene)))
            yield return loading;
        var monsters = MonstersToPrepare(mobfieldin);
        yield return LoadMapEffects(mobfieldin.inFieldNumber, field, monsters);
        yield return new Until(() => loaded.Count == paths.Count);
        dst(loaded);

        foreach (var monster in monsters)
            SceneManager.mobManager.GetMonsterMeshOrLoad(monster.msh_name);
    }

    // Loads the effects of monsters in advance, so that they are visible from their first use.
    static IEnumerator LoadMapEffects(int fieldNo, FieldElement? field, List<MonsterElement> monsters)
    {
        var effects = SceneManager.effectManager;
        if (EffectManager.needChangeEffectQuality)
        {
            effects.ClearCache();
            yield return effects.ChangeSystemEffectQualityTask();
        }
        effects.ClearResidentCache();
        var wanted = GlobalResources.instance.npcData.FindAll(fieldNo)
            .Select(npc => GlobalResources.instance.effectData.Find(npc.resident_effect_id))
            .OfType<EffectElement>()
            .Concat(AISkillSetData.GetEffectsByAISkillSetIds(monsters.Select(monster => monster.ai_skill_set_id)))
            // Loads the effects of status conditions for every map, because players can stun each other, and try out protective skills in
            // towns.
            .Concat(GlobalResources.instance.conditionIconData.elements
                .Select(condition => GlobalResources.instance.effectData.Find(condition.effectId)).OfType<EffectElement>());
        if (field is { field_rule: not FieldVsRule.PvM })
            wanted = wanted.Concat(GlobalResources.instance.effectData.GetNecessaryPvPEffects());
        foreach (var loading in wanted.Distinct().Select(effect => effects.LoadEffectResource(effect, isResident: false)).ToArray())
            yield return loading;
    }

    // Monsters with the same way of fighting share their effects, so one of each kind is enough. Maps with very many monsters load effects
    // on demand.
    static List<MonsterElement> MonstersToPrepare(MobfieldInResponse entry)
    {
        var kinds = GlobalResources.instance.fieldMonsterData.GetMobNoListInField(entry.inFieldNumber);
        if (kinds.Length > GlobalResources.instance.constData.loadMonsterResourceMaxNumber)
            return [];
        return [.. kinds.Concat(entry.mob_idS ?? [])
            .Select(GlobalResources.instance.monsterData.Find).OfType<MonsterElement>()
            .DistinctBy(monster => monster.ai_skill_set_id)];
    }
}
