using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets players in a quest room ask all online players for help, and brings helpers to them.</summary>
public sealed class Rescue : Feature
{
    readonly Rooms _rooms;

    public Rescue(Server server) : base(server)
    {
        _rooms = server.Get<Rooms>();
        OnPlayer<ReliefSetingsRequestPacket>((player, request) => Answer<ReliefSetingsResponsePacket>(player, Ask(player.Character, request)));
        OnPlayer<ReliefListRequestPacket>((player, _) => player.Session.Send(new ReliefListResponsePacket
        {
            infoS = [.. _rooms.Open.OfType<QuestRoom>().Where(room => room is { WantsHelp: true, IsWaiting: true, IsFull: false }
                    && !room.Has(player.Character) && room.Welcomes(player.Character))
                .Select(room => new ReliefListResponsePacket.ReliefInfo
            {
                room_uid = room.Copy.No, questNo = room.Quest.questId, createCharacterNo = room.Leader?.No ?? 0,
                currentJoin = room.Members.Count(), maxJoin = room.Capacity,
                baseFieldNo = room.Copy.Field.No, crossFieldNo = room.Copy.Field.No, portNo = server.GamePort,
            })],
        }));
        OnPlayer<ReliefMoveMapRequestPacket>((player, request) =>
        {
            var room = _rooms.Open.OfType<QuestRoom>().FirstOrDefault(room => room.Copy.No == request.room_uid && room.WantsHelp);
            var result = room is null ? GAMEAPIRESULT_BAD_TIMING : _rooms.Reserve(player.Character, request.room_uid);
            Answer<ReliefMoveMapResponsePacket>(player, result);
            if (result != GAMEAPIRESULT_OK)
                return;
            room!.Invite(player.Character);
            Travel.Send(player, room.Copy);
        });
    }

    ServerApiResult Ask(Character character, ReliefSetingsRequestPacket request)
    {
        if (_rooms.Of(character) is not QuestRoom { IsWaiting: true, IsRescueable: true } room || room.Copy.No != request.room_uid || room.Leader != character)
            return GAMEAPIRESULT_INVAILD_STATE;
        room.WantsHelp = request.relief;
        return GAMEAPIRESULT_OK;
    }
}
