public partial class CommonUtil
{
    const float DistanceToNpc = 2;

    /// <summary>Asks the server to move the player's own character to an NPC, facing that NPC.</summary>
    public static void MapChangeForNpc(NPCElement acceptNPCInfo)
    {
        var place = acceptNPCInfo.position + Vector3.Transform(Vector3.UnitZ * DistanceToNpc, Angles.Yaw(acceptNPCInfo.directionY));
        CommonApi.MapChange(acceptNPCInfo.fieldNo, place, Angles.Turn(acceptNPCInfo.directionY + 180));
    }

    /// <summary>Moves the player to an NPC whom the player has chosen. Ends auto-play, because it would walk away from there.</summary>
    public static void VisitNpc(NPCElement npc)
    {
        PlayerController.inst?.autoGuideController.StopNode(false);
        MapChangeForNpc(npc);
    }
}
