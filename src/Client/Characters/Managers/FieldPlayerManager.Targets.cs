// Finds the characters that an attack may hit or that the player taps.
public partial class FieldPlayerManager
{
    /// <summary>
    /// Bits of hitTgtType, which can be added up: 1 + 4 = 5 hits enemies and the owner itself.
    /// </summary>
    const int Enemies = 1, friends = 2, Itself = 4, party = 8, ByField = 16;
    const float ThingRadiusShare = 2.5f;

    public List<FieldPlayerController> GetTargets(FieldPlayerController owner, int hitTgtType) => GetTargets(hitTgtType, owner.teamType, owner.seatId);

    /// <summary>
    /// Chooses by team, seat and party only; distance plays no part. The owner's seat is skipped in
    /// all steps but its own, so the owner is listed once at most. Characters of team Empty are
    /// never targets.
    /// </summary>
    public List<FieldPlayerController> GetTargets(int hitTgtType, GameConstants.TeamType owner_team, SeatNo owner_seatId)
    {
        var hitsFriends = (hitTgtType & friends) != 0;
        var hitsParty = (hitTgtType & party) != 0;
        // Leaves the choice to the field. A value of 17 (1 + 16) hits enemies and friends where
        // isExFriendHitField is set, and enemies and party members elsewhere.
        if ((hitTgtType & ByField) != 0)
        {
            hitsFriends |= SceneManager.isExFriendHitField;
            hitsParty |= !SceneManager.isExFriendHitField;
        }
        var targets = new List<FieldPlayerController>();
        // Null if the owner has left the map. Its attack can still find targets, since team and
        // seat are passed in; only the hit on itself and the party test then fail.
        var owner = GetFieldPlayerBySeatId(owner_seatId);
        // The party bit is used only for the player's own character, and only if it shares the
        // owner's team. Other players and monsters are chosen by team alone.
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

        // In the owner's own team the friends bit decides, in any other team the enemies bit.
        bool IsTarget(FieldPlayerController other) => other.teamType != GameConstants.TeamType.Empty
            && (other.teamType == owner_team ? hitsFriends : (hitTgtType & Enemies) != 0);
    }

    /// <summary>Nearest player or NPC at a point of the screen.</summary>
    public FieldPlayerController? GetFieldPlayerByScreenPosition(Vector2 scPos, float limDist, float adjustRadius,
        Predicate<FieldPlayerController>? npcCondition = null, Predicate<FieldPlayerController>? opcCondition = null)
    {
        var nearest = float.MaxValue;
        var found = default(FieldPlayerController);
        foreach (var player in opcManager.opcList)
        {
            // A missing condition yields null, which is not false, so everybody passes.
            if (player.Exists() && opcCondition?.Invoke(player) != false)
                Test(player, adjustRadius);
        }
        // NPCs whose objType is not 1 get 2.5 times the radius: 20 becomes 50.
        foreach (var npc in SceneManager.npcManager.FindAll(npc => npc.Exists() && npcCondition?.Invoke(npc) != false))
            Test(npc, npc.NpcElement.objType == 1 ? adjustRadius : adjustRadius * ThingRadiusShare);
        return found;

        void Test(FieldPlayerController character, float radius)
        {
            // Of two at the same depth the one tested first stays, so players win over NPCs.
            if (character.IsHitScreenPosition(scPos, out var depth, limDist, radius) && depth < nearest)
            {
                nearest = depth;
                found = character;
            }
        }
    }

    /// <summary>Nearest living enemy monster at a point of the screen.</summary>
    public FieldPlayerController? GetMonsterByScreenPosition(Vector2 point, float maxDistance, float extraRadius)
    {
        var nearest = float.MaxValue;
        var found = default(FieldPlayerController);
        foreach (var monster in mobManager.spownMonsterList)
        {
            // The player's own character must exist here, because its team tells enemies from
            // friends. Summoned monsters of that team are therefore passed over.
            if (monster.Exists() && monster is { isDead: false, isHiding: false } && monster.teamType != PlayerController.inst.teamType
                && monster.IsHitScreenPosition(point, out var depth, maxDistance, extraRadius) && depth < nearest)
            {
                nearest = depth;
                found = monster;
            }
        }
        return found;
    }

    /// <summary>
    /// The owner belongs to the party if it is a member itself, or if it is a monster whose
    /// summoner is a member and is found on the map. Without a PartyManager the answer is false.
    /// </summary>
    static bool IsOfParty(FieldPlayerController? owner) => PartyManager.inst is { } members && owner is not null
        && (members.IsPartyMember(owner.playerNo)
            || owner.summonMobInfo is { isSummonMob: true, ownerFPC: not null } summon
                && members.IsPartyMember(summon.ownerCharaNo));
}
