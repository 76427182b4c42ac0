using static ServerApiResult;

namespace LocalServer;

// How the simulated player makes furniture for the house, piece by piece.
public sealed partial class Traveller
{
    /// <summary>Recipe of the easiest piece of furniture that was not made yet and for which the house has room.</summary>
    MyRoomRecipeElement? NextPiece => !IsPractised || Character.MyRoom is not { } room ? null : Tables.myRoomRecipeData.values
        .Where(recipe => recipe.need_housing_level <= _running.Server.Get<MyRooms>().LevelOf(room) && !_treats.Contains(recipe.create_item)
            && !room.Crafts.Values.Any(craft => craft.Recipe == recipe.id) && (recipe.key_item.item_id == 0 || Count(item => item.No == recipe.key_item.item_id) > 0)
            && recipe.material_items.Where(part => part.IsWanted).All(part => Count(item => item.No == part.item_id) >= part.item_amount || Source(part.item_id) is not null))
        .MinBy(recipe => recipe.exp);

    /// <summary>Materials for the next piece of furniture, each with the required number.</summary>
    IEnumerable<(int no, int count)> Timber => NextPiece?.material_items.Where(part => part.IsWanted).Select(part => (part.item_id, part.item_amount)) ?? [];

    /// <summary>Collects finished furniture, and starts making the next piece if there are enough materials.</summary>
    void Furnish()
    {
        if (Character.MyRoom is not { } room)
            return;
        foreach (var (place, craft) in room.Crafts.ToArray())
        {
            if (_fighter.Peer.Ask<MyRoomReceiveCreateItemResponsePacket>(new MyRoomReceiveCreateItemRequestpacket(place)).result == GAMEAPIRESULT_OK)
                Admire([Tables.myRoomRecipeData.Find(craft.Recipe)!.create_item]);
        }
        var places = _running.Server.Get<HomeWorkshop>().PlacesOf(Character);
        while (Enumerable.Range(0, places).Where(place => !room.Crafts.ContainsKey(place)).Select(place => (int?)place).FirstOrDefault() is { } free
            && NextPiece is { } recipe && Timber.Select(part => Take(part.no, part.count)).ToArray() is var parts && !parts.Contains(null))
        {
            _fighter.Peer.Ask<MyRoomDeliveryItemResponsePacket>(new MyRoomDeliveryItemRequestPacket(recipe.id,
                [.. parts.SelectMany(part => part!).Select(part => new MyRoomDeliveryItemInfo { unique_item_id = part.item_uid, count = part.item_amount })]));
            if (_fighter.Peer.Ask<MyRoomStartCreateResponsePacket>(new MyRoomStartCreateRequestPacket(recipe.id, free)).result != GAMEAPIRESULT_OK)
                return;
        }
    }
}
