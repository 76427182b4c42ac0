using static ServerApiResult;

namespace LocalServer;

// Further homes: each is bought once, and one moves among them as one likes.
public sealed partial class MyRooms
{
    ServerApiResult OpenAnother(Player player, MyRoom room, int typeNo)
    {
        var character = player.Character;
        if (room.Types.Contains(typeNo))
            return GAMEAPIRESULT_MYROOM_HAS_BEEN_OPEND;
        if (Server.Tables.myRoomTypeData.Find(typeNo) is not { } type)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (type.cost_level > LevelOf(room))
            return GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL;
        if (character.Money < type.cost_money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Together(() =>
        {
            character.Money -= type.cost_money;
            room.Types.Add(typeNo);
            Server.Characters.Save(character);
        });
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    /// <summary>The furniture moves along, as far as it fits. Only a home that is new to its owner comes with its own, and what he had waits in his storeroom.</summary>
    ServerApiResult Move(Character owner, int typeNo)
    {
        if (owner.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (room.Type == typeNo || !room.Types.Contains(typeNo) || Server.Tables.myRoomTypeData.Find(typeNo) is null)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        Server.Database.Together(() =>
        {
            room.Known = [.. room.Known.Append(room.Type).Distinct()];
            room.Type = typeNo;
            if (room.Known.Contains(typeNo))
                Server.Get<Layouts>().Refit(owner);
            else
            {
                room.Known.Add(typeNo);
                Server.Get<Layouts>().Clear(owner);
                Furnish(owner);
            }
            Server.Characters.Save(owner);
        });
        return GAMEAPIRESULT_OK;
    }
}
