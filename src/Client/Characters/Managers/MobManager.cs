using System.Collections;
using static SummonEventElement.EventType;

/// <summary>The monsters near the own player.</summary>
public sealed class MobManager : Component
{
    readonly CharacterList monsters = new("SpownMonsterRoot");
    readonly Stopwatch mobExistUpdateSw = Stopwatch.StartNew();

    public List<FieldPlayerController> spownMonsterList => monsters.Members;
    public event Action<FieldPlayerController>? onAddMonsterEvent;

    public float drawMonsterDistance => OPCManager.DrawDistance;

    /// <summary>The square of how far hit points are shown.</summary>
    static float lifebarDisplaySqrDistance => MathF.Pow(GameConstants.Keep(static constants => constants.lifebarDisplayDistance), 2);

    bool isPassedExistUpdateTime => mobExistUpdateSw.ElapsedMilliseconds >= GameConstants.Keep(static constants => constants.mobManagerUpdateInterval);

    /// <summary>Adds a monster with a place. The caller then says which monster it is and announces it.</summary>
    public FieldPlayerController AddNewMob(SeatNo seatId, int summonerCharaNo, Vector3 spownPosition)
    {
        var monster = monsters.Add(GameConstants.PlayerType.Mob, seatId, spownPosition, Vector3.Zero);
        monster.teamType = GameConstants.TeamType.Mob;
        if (summonerCharaNo > 0)
            monster.summonMobInfo = new SummonMobInfo(summonerCharaNo);
        return monster;
    }

    public void NotifyAdded(FieldPlayerController monster) => onAddMonsterEvent?.Invoke(monster);

    public FieldPlayerController? FindSpownMonsterBySeatId(SeatNo seatId)
    {
        foreach (var monster in spownMonsterList)
        {
            if (monster.Exists() && monster.seatId == seatId)
                return monster;
        }
        return null;
    }

    public void RemoveSpownMonster(FieldPlayerController mobObj) => monsters.Remove(mobObj);

    public void SetRenderQueue(int queue) => spownMonsterList.ForEach(monster => monster.SetRenderQueue(queue));
    public void ResetRenderQueue() => spownMonsterList.ForEach(monster => monster.ResetRenderQueue());
    public void UpdateLifeBarPanel(bool updateName, bool updateIcon) => spownMonsterList.ForEach(monster => monster.LifeBarUpdate(updateName, updateIcon));

    public void Reset()
    {
        monsters.Clear();
        TrimModels();
        summonSpawnEffectCache.Clear();
    }

    protected override void OnUpdate()
    {
        if (PlayerController.inst is not { } own || !isPassedExistUpdateTime)
            return;
        mobExistUpdateSw.Restart();
        for (var i = 0; i < spownMonsterList.Count;)
        {
            var monster = spownMonsterList[i];
            var distance = monster.Exists() ? Vector3.DistanceSquared(monster.Transform.Position, own.Transform.Position) : 0;
            var isFar = distance > own.sqr_xxxx_recieve_radius && !monster.ignore_range_disp && !monster.summonMobInfo.isOwnSummonMob;
            if (!monster.Exists() || !monster.IsAlive() || isFar)
            {
                RemoveSpownMonster(monster);
                continue;
            }
            Show(monster, distance);
            i++;
        }
    }

    void Show(FieldPlayerController monster, float distance)
    {
        var isDrawn = monster.isPermitDispSummon && !monster.isHiding && (monster.ignore_range_disp || distance < DrawReach(monster));
        if (isDrawn != monster.isRendering)
            CommonUtilBase.RenderChange(monster.Object, isDrawn);
        monster.isRendering = isDrawn;
        monster.IsInHpBarViewDist(isDrawn && distance <= lifebarDisplaySqrDistance);
    }

    /// <summary>The square of how far a monster is seen: big ones from afar.</summary>
    float DrawReach(FieldPlayerController monster)
    {
        if (monster.monster is not { scale: MonsterElement.SCALE_BIG })
            return drawMonsterDistance * drawMonsterDistance;
        var reach = GameConstants.Keep(static constants => constants.adjustDisplayDistanceLongRangeMonster);
        return reach * reach + GameConstants.Keep(static constants => constants.adjustDisplayDistanceBossMonster);
    }

    // The models of monsters and mounts. They outlast a field, so that the next one begins sooner.

    readonly ModelCache monsterModels = new(name => $"{GameConstants.RESOURCE_PATH_MOB}{name}/{name}{LowSuffix}");
    readonly ModelCache mountModels = new(name => name + LowSuffix);

    static string LowSuffix => SceneManager.inst.graphicConfig.LowMonsterSuffix;

    public SceneObject? GetMonsterMesh(string meshName) => monsterModels.Find(meshName);
    public SceneObject? GetMountMesh(string meshName) => mountModels.Find(meshName);

    /// <summary>The model if it is in memory; if not, it will be soon.</summary>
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

    // Monsters that players have called: how they come, and whose they are.

    const float SpawnEffectTime = 10;

    readonly Dictionary<int, EffectElement?> summonSpawnEffectCache = [];

    /// <summary>Shows that an own monster arrives.</summary>
    public void ExecuteSummonMobSpawnEvent(FieldPlayerController character)
    {
        if (!character.summonMobInfo.isOwnSummonMob || character.monster is not { } kind)
            return;
        if (!summonSpawnEffectCache.TryGetValue(kind.monster_no, out var effect))
        {
            effect = GlobalResources.instance.summonEventData.Find(kind.monster_no, SPAWN) is { } row
                ? GlobalResources.instance.effectData.Find(row.effectId)
                : null;
            summonSpawnEffectCache[kind.monster_no] = effect;
        }
        var place = character.viewModelTrans ?? character.Transform;
        EffectManager.instance.GetEffectObject(effect, place.Position, place.Rotation, SpawnEffectTime, 0, 1, null);
    }

    /// <summary>Marks on whose side a called monster is.</summary>
    public void ExecuteSummonMobTeamEvent(FieldPlayerController character)
    {
        if (!character.summonMobInfo.isSummonMob || character.monster is not { } kind)
            return;
        var type = character.summonMobInfo.isOwnSummonMob ? TEAM_OWN : character.teamType == PlayerController.inst.teamType ? TEAM_ALLY : TEAM_ENEMY;
        if (character.SummonIdentifyEffect.Exists() && character.SummonIdentifyEffectEventType == type
            || GlobalResources.instance.summonEventData.Find(kind.monster_no, type) is not { } row
            || EffectManager.instance.GetSystemEffectObjectByID(row.effectId) is not { } marker)
            return;
        if (character.SummonIdentifyEffect.Exists())
            character.SummonIdentifyEffect.Destroy();
        character.SummonIdentifyEffect = marker;
        character.SummonIdentifyEffectEventType = type;
        marker.SetParent(character.Object, keepWorld: false);
        marker.Transform.LocalPosition = Vector3.Zero;
        marker.Transform.LocalScale *= row.effectScale;
    }

    public void UpdateSummonMobTeamEvent() => spownMonsterList.ForEach(ExecuteSummonMobTeamEvent);

    /// <summary>Shows or hides a character as the settings for called monsters want it.</summary>
    public void ExecuteSummonMobDispEvent(FieldPlayerController character)
    {
        UpdatePermission(character);
        character.isRendering &= !character.isHiding && character.isPermitDispSummon;
        CommonUtilBase.RenderChange(character.Object, character.isRendering);
    }

    public void UpdateSummonDispSetting() => spownMonsterList.ForEach(UpdatePermission);

    static void UpdatePermission(FieldPlayerController character) =>
        character.isPermitDispSummon = SceneManager.inst.graphicConfig.GetSummonMobDraw(character, OPCManager.inst.IsPvpField);
}
