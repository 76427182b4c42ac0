/// <summary>What a battle of skill answers to the rest of the game. Nobody runs one yet.</summary>
public abstract class TechBattleRoomController : DungeonControllerSuperClass
{
    public override RoomType roomType => RoomType.TechBattle;

    // Only what players do is counted.
    public override bool hidesHitsOfMonsters => true;
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
}
