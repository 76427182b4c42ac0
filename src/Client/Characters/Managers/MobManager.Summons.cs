/*
 * Finds the effects of summoned monsters in summonEventData by monster number and event type, and
 * decides whether such monsters may be seen. The two effect methods do nothing for a monster
 * without a summoner or without its kind, so summonMobInfo, monster and teamType have to be set
 * before they are called. The Update methods go through all listed monsters again, for use when
 * teams or settings have changed. The permission stored here is read by Show in the regular
 * update, which has the last word on drawing.
 */
using static SummonEventElement.EventType;

// Monsters that players have summoned: their appearing effect, and the marker that shows their owner's team.
public partial class MobManager
{
    const float SpawnEffectTime = 10;

    /// <summary>
    /// Keyed by monster number. A null value means that the search found no effect, so it is not
    /// repeated. Reset empties it.
    /// </summary>
    readonly Dictionary<int, EffectElement?> summonSpawnEffectCache = [];

    /// <summary>Shows the effect with which a summoned monster appears.</summary>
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

    /// <summary>Marks a summoned monster as the player's own, an ally's or an enemy's.</summary>
    public void ExecuteSummonMobTeamEvent(FieldPlayerController character)
    {
        if (!character.summonMobInfo.isSummonMob || character.monster is not { } kind)
            return;
        // Ownership is asked before the team, as the player's own summon may share that team and
        // would otherwise be marked as an ally's.
        var type = character.summonMobInfo.isOwnSummonMob ? TEAM_OWN : character.teamType == PlayerController.inst.teamType ? TEAM_ALLY : TEAM_ENEMY;
        // The order matters: the new marker is requested only if the type has changed and a row
        // exists, so none is made in vain. If any of this fails, the present marker stays.
        if (character.SummonIdentifyEffect.Exists() && character.SummonIdentifyEffectEventType == type
            || GlobalResources.instance.summonEventData.Find(kind.monster_no, type) is not { } row
            || EffectManager.instance.GetSystemEffectObjectByID(row.effectId) is not { } marker)
            return;
        if (character.SummonIdentifyEffect.Exists())
            character.SummonIdentifyEffect.Destroy();
        character.SummonIdentifyEffect = marker;
        character.SummonIdentifyEffectEventType = type;
        marker.SetParent(character.Object, keepWorld: false);
        // Must follow SetParent, so that the marker sits at the character's own origin.
        marker.Transform.LocalPosition = Vector3.Zero;
        marker.Transform.LocalScale *= row.effectScale;
    }

    public void UpdateSummonMobTeamEvent() => spownMonsterList.ForEach(ExecuteSummonMobTeamEvent);

    /// <summary>Shows or hides a summoned monster according to the player's settings.</summary>
    public void ExecuteSummonMobDispEvent(FieldPlayerController character)
    {
        // The permission is renewed first because the next line reads it. That line can only turn
        // isRendering off; turning it on again is left to Show, which also knows the distance.
        UpdatePermission(character);
        character.isRendering &= !character.isHiding && character.isPermitDispSummon;
        CommonUtilBase.RenderChange(character.Object, character.isRendering);
    }

    /// <summary>
    /// Changes the permission only. What is drawn follows at the next check in OnUpdate.
    /// </summary>
    public void UpdateSummonDispSetting() => spownMonsterList.ForEach(UpdatePermission);

    static void UpdatePermission(FieldPlayerController character) =>
        character.isPermitDispSummon = SceneManager.inst.graphicConfig.GetSummonMobDraw(character, OPCManager.inst.IsPvpField);
}
