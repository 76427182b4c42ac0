using GELM.Dungeon;

namespace LocalServer;

/// <summary>Opens skill battles, both on request and automatically at fixed times, and tells players their results.</summary>
public sealed partial class SkillBattles : Feature
{
    readonly Openings _openings;

    public SkillBattles(Server server) : base(server)
    {
        _openings = new(server);
        server.Get<Rooms>().AddKind(PvpRoomMode.TechnicalBattle, Make);
        server.World.Due += OpenByTheClock;
        OnPlayer<TechnicalBattleResultRequestPacket>((player, _) =>
        {
            var result = (player.Field.Room as SkillBattleRoom)?.ResultOf(player.Character);
            player.Session.Send(new TechnicalBattleResultResponsePacket
            {
                result = result is null ? ServerApiResult.GAMEAPIRESULT_INVAILD_STATE : ServerApiResult.GAMEAPIRESULT_OK, info = result ?? default,
            });
        });
        // Monsters in skill battles drop nothing, so the list of possible drops is empty.
        OnPlayer<TechnicalBattleMobDropItemIdListRequest>((player, _) => player.Session.Send(new TechnicalBattleMobDropItemIdListResponsePacket()));
        AddBoards();
    }

    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        if (Server.Tables.technicalBattleData.Find(request.mission_no) is not { } battle || Server.Tables.technicalAutoMakeData.ExistTechnicalId(battle.id)
            || !Server.Get<Dungeons>().IsOpenTo(player, battle))
            return null;
        var asked = RoomWishes.Of(request, Server);
        var style = META.StyleOf(battle.joinGroupType) ?? META.ParseRoomComment(asked.Comment).recruitStyle;
        var isAlone = battle.joinCapacity == 1 || style == RecruitStyle.Single && battle.minJoinNum == 1;
        return new SkillBattleRoom(Server, battle, new()
        {
            Field = battle.startFieldNo, Duration = (int)battle.limitTime.TotalSeconds, Maker = player.Character, Places = isAlone ? 1 : battle.joinCapacity,
            Wait = Server.Get<Rooms>().WaitFor(request, isAlone, battle.minJoinNum),
            PriceOfMaker = Dungeons.PriceOf(Server, battle, battle.createCost),
            Wishes = new() { Comment = asked.Comment, Password = asked.Password, Style = style, PowerOfStrangers = asked.Power.min },
        });
    }

    void OpenByTheClock()
    {
        foreach (var row in Server.Tables.technicalAutoMakeData.values)
        {
            if (Server.Tables.technicalBattleData.Find(row.technicalId) is not { } battle)
                continue;
            foreach (var wait in _openings.Take(row.id, row.createTimes, TimeSpan.FromSeconds(row.waitTime)))
            {
                var terms = new RoomTerms
                {
                    Field = battle.startFieldNo, Duration = (int)battle.limitTime.TotalSeconds, Places = battle.joinCapacity, Wait = wait,
                };
                for (var i = 0; i < row.makeNum; i++)
                    _ = new SkillBattleRoom(Server, battle, terms) { AutoRoom = row.id };
            }
        }
    }
}
