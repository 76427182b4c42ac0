/// <summary>What a battle of all against all answers to the rest of the game. Nobody runs one yet.</summary>
public abstract class PvPvEBattleRoyalController : DungeonControllerSuperClass
{
    public override bool isBetweenSides => true;

    // Who falls is out.
    public override Type returnControl => typeof(HomePointReturnControl_AutoReturn_Server);
}
