using OverheadPanel;
using static StringTable;

// What it answers to the rest of the game.
public partial class TowerAttackController
{
    /// <summary>The side of those who hold the fort.</summary>
    const GameConstants.TeamType FortOwner = GameConstants.TeamType.Mob;

    public override RoomType roomType => RoomType.TowerAttack;
    public override bool isBetweenSides => true;
    public override bool forceThroughOpc => true;

    // A tower does not heal the monsters that defend it.
    public override bool healsMonsters => false;
    public override string WhySheltered(FieldPlayerController foe) => IsPart(foe, SiegeObjectElement.CORE)
        && SceneManager.mobManager.spownMonsterList.Exists(other => other.Exists() && !other.isDead && IsPart(other, SiegeObjectElement.GateDef)) ? FortGatesHold : "";
    public override float invincibleFieldInTime => Constants.invincibleSiegeFieldIn;
    public override float invincibleReviveTime => Constants.invincibleSiegeRevive;
    public override float? itemCoolTime => Constants.siegeItemUsedCoolTime;
    public override Type returnControl => typeof(HomePointReturnControl_AutoReturn_Client);

    /// <summary>Whether a fort is fought for in a field.</summary>
    public static bool CheckSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(fieldNo) is not null;

    /// <summary>Whether a fort opens a field to those who hold it.</summary>
    public static bool CheckAfterSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromReleaseFortFieldNo(fieldNo) is not null;

    public override OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) =>
        owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.SiegeAlly
        : owner.teamType == FortOwner ? OverheadLifebar.NameSettingType.SiegeFortOwner : OverheadLifebar.NameSettingType.SiegeEnemy;

    public override MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) =>
        team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : team == FortOwner ? MiniMap.IconKind.MOB : MiniMap.IconKind.OPC;
}
