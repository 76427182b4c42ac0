using static Morvik.AutoGuide.AutoGuideNodePresets;

/// <summary>What a defence answers to the rest of the game. Nobody runs one yet.</summary>
public abstract class DefenseController : DungeonControllerSuperClass
{
    static bool IsAuto => GlobalResources.instance.constData.enableDefenseAuto;

    public override RoomType roomType => RoomType.Defense;
    public override PresetType huntPreset => IsAuto ? PresetType.AutoDefenseDungeon : PresetType.AutoHunt;
    public override AllyCoopType allyCoopType => IsAuto ? AllyCoopType.RoomMember : AllyCoopType.Party;
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
}

/// <summary>What a battle of all against all answers to the rest of the game. Nobody runs one yet.</summary>
public abstract class PvPvEBattleRoyalController : DungeonControllerSuperClass
{
    public override bool isBetweenSides => true;

    // Who falls is out.
    public override Type returnControl => typeof(HomePointReturnControl_AutoReturn_Server);
}
