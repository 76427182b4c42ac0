using GuildRoom;

namespace MyRoomEdit;

/// <summary>Loads the furniture in the storeroom of the player's house.</summary>
public sealed class GarageFurnitureManager : IGarageFurnitureManager
{
    public int garage_max { get; private set; } = 100;
    public Furniture[] furnitures { get; private set; } = [];

    public TaskHandle UpdateFurniture(Action callback) => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(CommonApi.GetMyRoomGarage(reply =>
    {
        garage_max = reply.Capaciy;
        furnitures = [.. reply.BagItems!.Select(item => new Furniture { id = item.itemNo, uid = item.itemUniqueNo })];
        callback();
    })));
}
