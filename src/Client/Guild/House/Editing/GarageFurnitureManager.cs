namespace GuildRoom;

/// <summary>The guild's furniture that is in storage instead of the guild's hall.</summary>
public sealed class GarageFurnitureManager : IGarageFurnitureManager
{
    public int garage_max { get; private set; } = GlobalResources.instance.constData.furnitureGarageMax;
    public Furniture[] furnitures { get; private set; } = [];

    public TaskHandle UpdateFurniture(Action callback) => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(CommonApi.GuildRoomHouseGarageGet(reply =>
    {
        garage_max = reply.capacity;
        furnitures = [.. reply.dataS!.Select(item => new Furniture { id = item.itemNo, uid = item.itemUniqueNo })];
        callback();
    })));
}
