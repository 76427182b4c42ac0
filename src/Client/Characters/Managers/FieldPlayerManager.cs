using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Finds the characters of the field, in all the managers that keep them.</summary>
public sealed class FieldPlayerManager : Component
{
    const double SHADOW_INTERVAL = 1;

    double m_ShadowUPdateTime = double.NegativeInfinity;

    public static FieldPlayerManager inst { get; private set; } = null!;

    static MobManager mobManager => SceneManager.mobManager;
    static OPCManager opcManager => SceneManager.opcManager;

    public FieldPlayerController? GetFieldPlayerBySeatId(SeatNo seat) =>
        PlayerController.inst.Exists() && PlayerController.inst.seatId == seat
            ? PlayerController.inst
            : opcManager.GetOPCBySeatId(seat) ?? mobManager.FindSpownMonsterBySeatId(seat);

    /// <summary>Takes a character out of the field.</summary>
    public void Remove(SeatNo seat)
    {
        if (GetFieldPlayerBySeatId(seat) is not { } character)
            return;
        mobManager.RemoveSpownMonster(character);
        opcManager.Remove(character);
    }

    /// <summary>How far characters are shown.</summary>
    public float GetDrawDist() => Math.Max(mobManager.drawMonsterDistance, opcManager.GetDrawDist());

    public void Reset()
    {
        mobManager.Reset();
        opcManager.Reset();
    }

    protected override void OnCreate() => inst = this;

    protected override void OnLateUpdate()
    {
        if (!PlayerController.inst.Exists() || Clock.Now <= m_ShadowUPdateTime + SHADOW_INTERVAL)
            return;
        m_ShadowUPdateTime = Clock.Now;
        opcManager.opcList.ForEach(CheckShadow);
        mobManager.spownMonsterList.ForEach(CheckShadow);
    }

    static void CheckShadow(FieldPlayerController character)
    {
        if (!character.Exists() || !character.ShadowObj.Exists())
            return;
        var reach = GameConstants.Keep(static constants => constants.shadowDrawDistance);
        character.ShadowObj.Active = character is { isRendering: true, IsModelRender: true }
            && Vector3.DistanceSquared(character.Transform.Position, PlayerController.inst.Transform.Position) < reach * reach;
    }

    // Players who stand for a person of the field, and players whom the own one does not want to see.

    Dictionary<int, NPCElement>? eventStaffNPCDict;

    /// <summary>As whom a member of the staff is talked to.</summary>
    public NPCElement? GetEventStaffNPC(int playerNo) => (eventStaffNPCDict ??= ReadEventStaff()).GetValueOrDefault(playerNo);

    [ModuleInitializer]
    internal static void Register() => CommonUtil.OnMasterDataReloaded.Add(() => inst?.ClearConstCache());

    public void ClearConstCache()
    {
        eventStaffNPCDict = null;
        foreach (var player in opcManager.opcList.Append<FieldPlayerController?>(PlayerController.inst))
            player?.jobElement = null;
    }

    /// <summary>Takes out a player who has just been put on the black list. Taken off the list, the player comes back by itself.</summary>
    public void BlackListRegist(int player_No, bool flag)
    {
        if (flag)
            RemoveOwnersAndSummons(no => no == player_No);
    }

    public void UpdateBlackListDisp()
    {
        if (GameSystem.inst.blackListDatas is { isBackListUndispField: true } list)
            RemoveOwnersAndSummons(list.Contains);
    }

    static void RemoveOwnersAndSummons(Predicate<int> isUnwanted)
    {
        foreach (var player in opcManager.opcList.FindAll(player => isUnwanted(player.playerNo)))
            opcManager.Remove(player);
        foreach (var monster in mobManager.spownMonsterList.FindAll(monster => monster.summonMobInfo.isSummonMob && isUnwanted(monster.summonMobInfo.ownerCharaNo)))
            mobManager.RemoveSpownMonster(monster);
    }

    static Dictionary<int, NPCElement> ReadEventStaff()
    {
        var staff = new Dictionary<int, NPCElement>();
        foreach (var row in GlobalResources.instance.constData.eventStaff)
        {
            if (row.value is [var player, var npc, ..] && int.TryParse(player, CultureInfo.InvariantCulture, out var playerNo)
                && int.TryParse(npc, CultureInfo.InvariantCulture, out var npcNo) && GlobalResources.instance.npcData.Find(npcNo) is { } person)
                staff[playerNo] = person;
        }
        return staff;
    }

    // Whom an attack may hit, and whom the player taps.

    const int Enemies = 1, friends = 2, Itself = 4, party = 8, ByField = 16;
    const float ThingRadiusShare = 2.5f;

    public List<FieldPlayerController> GetTargets(FieldPlayerController owner, int hitTgtType) => GetTargets(hitTgtType, owner.teamType, owner.seatId);

    public List<FieldPlayerController> GetTargets(int hitTgtType, GameConstants.TeamType owner_team, SeatNo owner_seatId)
    {
        var hitsFriends = (hitTgtType & friends) != 0;
        var hitsParty = (hitTgtType & party) != 0;
        if ((hitTgtType & ByField) != 0)
        {
            hitsFriends |= SceneManager.isExFriendHitField;
            hitsParty |= !SceneManager.isExFriendHitField;
        }
        var targets = new List<FieldPlayerController>();
        var owner = GetFieldPlayerBySeatId(owner_seatId);
        if (PlayerController.inst is { is_camera_man: false } own && own.seatId != owner_seatId
            && (IsTarget(own) || hitsParty && own.teamType == owner_team && own.teamType != GameConstants.TeamType.Empty && IsOfParty(owner)))
            targets.Add(own);
        if ((hitTgtType & Itself) != 0 && owner is not null && owner.teamType != GameConstants.TeamType.Empty)
            targets.Add(owner);
        foreach (var other in opcManager.opcList)
        {
            if (other.Exists() && other.seatId != owner_seatId && IsTarget(other))
                targets.Add(other);
        }
        foreach (var other in mobManager.spownMonsterList)
        {
            if (other.Exists() && other.seatId != owner_seatId && IsTarget(other))
                targets.Add(other);
        }
        return targets;

        bool IsTarget(FieldPlayerController other) => other.teamType != GameConstants.TeamType.Empty
            && (other.teamType == owner_team ? hitsFriends : (hitTgtType & Enemies) != 0);
    }

    /// <summary>The nearest player or person of the field at a point of the screen.</summary>
    public FieldPlayerController? GetFieldPlayerByScreenPosition(Vector2 scPos, float limDist, float adjustRadius,
        Predicate<FieldPlayerController>? npcCondition = null, Predicate<FieldPlayerController>? opcCondition = null)
    {
        var nearest = float.MaxValue;
        var found = default(FieldPlayerController);
        foreach (var player in opcManager.opcList)
        {
            if (player.Exists() && opcCondition?.Invoke(player) != false)
                Test(player, adjustRadius);
        }
        foreach (var npc in SceneManager.npcManager.FindAll(npc => npc.Exists() && npcCondition?.Invoke(npc) != false))
            Test(npc, npc.NpcElement.objType == 1 ? adjustRadius : adjustRadius * ThingRadiusShare);
        return found;

        void Test(FieldPlayerController character, float radius)
        {
            if (character.IsHitScreenPosition(scPos, out var depth, limDist, radius) && depth < nearest)
            {
                nearest = depth;
                found = character;
            }
        }
    }

    /// <summary>The nearest living enemy among the monsters at a point of the screen.</summary>
    public FieldPlayerController? GetMonsterByScreenPosition(Vector2 point, float maxDistance, float extraRadius)
    {
        var nearest = float.MaxValue;
        var found = default(FieldPlayerController);
        foreach (var monster in mobManager.spownMonsterList)
        {
            if (monster.Exists() && monster is { isDead: false, isHiding: false } && monster.teamType != PlayerController.inst.teamType
                && monster.IsHitScreenPosition(point, out var depth, maxDistance, extraRadius) && depth < nearest)
            {
                nearest = depth;
                found = monster;
            }
        }
        return found;
    }

    static bool IsOfParty(FieldPlayerController? owner) => PartyManager.inst is { } members && owner is not null
        && (members.IsPartyMember(owner.playerNo)
            || owner.summonMobInfo is { isSummonMob: true, ownerFPC: not null } summon
                && members.IsPartyMember(summon.ownerCharaNo));
}
