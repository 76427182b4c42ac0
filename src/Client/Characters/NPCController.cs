public sealed partial class NPCController : FieldPlayerController
{
    public NPCElement NpcElement { get; set; } = null!;

    public void Init(NPCElement npcEle)
    {
        NpcElement = npcEle;
        (playerType, playerName) = (GameConstants.PlayerType.Npc, npcEle.name);
        SetPositionImmediate(npcEle.position, new(0, npcEle.directionY, 0));
    }

    // Who stands at a stall neither walks nor leaves.
    protected override void OnUpdate()
    {
    }
}
