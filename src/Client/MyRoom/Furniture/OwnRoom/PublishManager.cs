using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Publishes the layout of the player's house, so that visitors see it.</summary>
public sealed class PublishManager(IEditManager edit_manager) : PublishManagerBase(edit_manager)
{
    protected override TaskHandle Read(Action<ServerApiResult, MyRoomLayoutInfo[]> callback) => CommonApi.GetMyRoomLayoutInfos(callback, PlayerController.inst.playerNo);
    protected override TaskHandle Change(Action<ServerApiResult> callback, LayoutChange change, MyRoomLayoutInfo info) =>
        CommonApi.ChangeMyRoomLayout(callback, change, info);
    protected override TaskHandle Finish(Action<ServerApiResult> callback) => CommonApi.FinishMyRoomLayoutChange(callback);
}
