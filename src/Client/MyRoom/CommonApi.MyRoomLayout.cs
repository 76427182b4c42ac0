// Requests about the furniture in players' houses and its positions.
public partial class CommonApi
{
    /// <summary>
    /// Check the result before using the array: Infos is nullable and is passed on as it comes.
    /// </summary>
    public static TaskHandle GetMyRoomLayoutInfos(Action<ServerApiResult, MyRoomLayoutInfo[]> dst, int character_no) =>
        NetManager.inst.ExchangePacket<MyRoomGetLayoutInfoResponsePacket>(reply => dst(reply.result, reply.Infos!), new MyRoomGetLayoutInfoRequestPacket(character_no));

    /// <summary>
    /// Sends one piece per request, together with the kind of change to make to it.
    /// </summary>
    public static TaskHandle ChangeMyRoomLayout(Action<ServerApiResult> dst, LayoutChange changeType, MyRoomLayoutInfo layoutInfo) =>
        Ask<MyRoomChangeLayoutResponsePacket>(dst, new MyRoomChangeLayoutRequestPacket(changeType, layoutInfo));

    /// <summary>
    /// Carries no layout of its own, so the changes themselves must go through ChangeMyRoomLayout
    /// first.
    /// </summary>
    public static TaskHandle FinishMyRoomLayoutChange(Action<ServerApiResult> dst) =>
        Ask<MyRoomFinishLayoutChangeResponsePacket>(dst, new MyRoomFinishLayoutChangeRequestPacket());

    /// <summary>Requests the furniture in the player's storeroom.</summary>
    public static TaskHandle GetMyRoomGarage(Action<MyRoomGetHouseGarageResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomGetHouseGarageRequestPacket());
}
