namespace Morvik.AutoGuide;

// With whom to stay.
public static partial class AutoGuideUtils
{
    /// <summary>The character to follow; the own one if there is no other.</summary>
    public static FieldPlayerController FindAllyTarget() =>
        GlobalParameter.Get(ParameterType.EnableAllyCoop, true) && GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.Party
            ? FindPartyTarget() : FindDefenseTarget();

    /// <summary>Who leads the party, if he lets himself be played, or else the first of its members who does.</summary>
    public static FieldPlayerController FindPartyTarget()
    {
        var own = PlayerController.inst;
        if (PartyManager.inst is not { memberInfoS.Length: > 1 } party || !party.IsPartyMember(own.playerNo))
            return own;
        if (party.leaderCharaNo == own.playerNo)
            return own;
        if (SceneManager.opcManager.GetOPCByPlayerNo(party.leaderCharaNo) is { autoEnabled: true, isDead: false } leader)
            return leader;
        return SceneManager.opcManager.opcList
            .Where(other => other is { autoEnabled: true, isDead: false } && party.IsPartyMember(other.playerNo) && other.playerNo < own.playerNo)
            .MinBy(other => other.playerNo) ?? own;
    }

    /// <summary>Whom to help with a skill: mostly who is nearest. The own character where there is nobody.</summary>
    /// <param name="owner">Who helps.</param>
    /// <param name="isExtendFriendField">Whether strangers of the own side can be helped, too.</param>
    /// <param name="threshold">How probably the nearest one is taken, and then each after it.</param>
    public static FieldPlayerController PickupAllyTargetDistancePriority(FieldPlayerController owner, bool isExtendFriendField, float threshold = 0.5f)
    {
        if (!GlobalParameter.Get(ParameterType.EnableAllyCoop, true))
            return owner;
        // Everybody in a room that is defended together belongs to each other.
        var isRoom = GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.RoomMember;
        var friends = SceneManager.opcManager.opcList.Where(other => other.Exists() && !other.isDead && other.teamType == owner.teamType)
            .OrderBy(other => Vector3.DistanceSquared(owner.Transform.Position, other.Transform.Position)).ToLookup(other => isRoom || IsInParty(other));
        return Pick(friends[true]) ?? (isExtendFriendField ? Pick(friends[false]) : null) ?? owner;

        FieldPlayerController? Pick(IEnumerable<FieldPlayerController> nearestFirst) =>
            nearestFirst.FirstOrDefault(_ => GameRandom.Value <= threshold) ?? nearestFirst.FirstOrDefault();
        static bool IsInParty(FieldPlayerController other) => PartyManager.inst is { } party && party.IsPartyAffiliation() && party.IsPartyMember(other.playerNo);
    }
}
