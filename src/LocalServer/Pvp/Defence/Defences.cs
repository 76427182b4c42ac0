using GELM.Dungeon;

namespace LocalServer;

/// <summary>Opens defence battles, and tells players their results.</summary>
public sealed partial class Defences : Feature
{
    public Defences(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.Defense, Make);
        // Clients request preparations and turn limits. This game has neither, so the responses are empty.
        OnPlayer<DefenseDataInitRequest>((player, _) => player.Session.Send(new DefenseDataInitResponse { result = ServerApiResult.GAMEAPIRESULT_OK }));
        OnPlayer<DefenseStatusGetRequest>((player, _) => player.Session.Send(new DefenseStatusGetResponse()));
        OnPlayer<DefenseResultRequestPacket>((player, _) =>
        {
            var result = (player.Field.Room as DefenceRoom)?.ResultOf(player.Character);
            player.Session.Send(new DefenseResultResponsePacket
            {
                result = result is null ? ServerApiResult.GAMEAPIRESULT_INVAILD_STATE : ServerApiResult.GAMEAPIRESULT_OK, info = result ?? default,
            });
        });
        OnPlayer<DefenseMobDropItemIdListRequest>((player, request) => player.Session.Send(new DefenseMobDropItemIdListResponsePacket
        {
            dropItemIdList = [.. Server.Tables.defenseMonsterData.Find(request.defense_id).Where(row => !row.isTarget)
                .SelectMany(row => Server.Tables.monsterDropData.Find(row.mobNo)).Select(drop => drop.itemNo).Distinct()],
        }));
        AddBoards();
    }

    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        if (Server.Tables.defenseData.Find(request.mission_no) is not { } defence || !Server.Get<Dungeons>().IsOpenTo(player, defence))
            return null;
        var asked = RoomWishes.Of(request, Server);
        var limits = Dungeons.LimitsOf(defence);
        var style = META.StyleOf(defence.joinGroupType) ?? META.ParseRoomComment(asked.Comment).recruitStyle;
        var isAlone = defence.joinCapacity <= 1 || style == RecruitStyle.Single;
        return new DefenceRoom(Server, defence, new()
        {
            Field = defence.startFieldNo, MasterNo = defence.id, Maker = player.Character, Rule = FieldVsRule.Defense,
            Places = isAlone ? 1 : defence.joinCapacity, Wait = Server.Get<Rooms>().WaitFor(request, isAlone),
            Duration = (int)defence.limitTime.TotalSeconds, TimeToRise = Server.Tables.constData.pvDeathWaitSec,
            Price = Dungeons.PriceOf(Server, defence, defence.joinCost), PriceOfMaker = Dungeons.PriceOf(Server, defence, defence.createCost),
            IsFor = guest => Server.Get<Dungeons>().IsFor(guest, defence, isGuest: true), KeepsEquipment = defence.hasEntryApproveEquip,
            Wishes = limits with { Comment = asked.Comment, Password = asked.Password, Style = style, PowerOfStrangers = asked.Power.min },
        });
    }
}
