using GELM.Dungeon;

namespace LocalServer;

/// <summary>Lets players into battles of skill, opens those that begin by the clock, and tells how each one went.</summary>
public sealed partial class SkillBattles : Feature
{
    /// <summary>A leader may wait for others for this many seconds.</summary>
    const int LongestWait = 1800;

    readonly HashSet<(int room, DateTime opening)> _opened = [];

    public SkillBattles(Server server) : base(server)
    {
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
        // What is fought there leaves nothing.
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
            Wait = isAlone ? 0 : Math.Clamp(request.waitTime_sec, 0, LongestWait),
            PriceOfMaker = Dungeons.PriceOf(Server, battle, battle.createCost),
            Wishes = new() { Comment = asked.Comment, Password = asked.Password, Style = style, Power = asked.Power },
        });
    }

    // A server that starts late still opens what others wait for.
    void OpenByTheClock()
    {
        var now = Server.EventTime.Now;
        foreach (var row in Server.Tables.technicalAutoMakeData.values)
        {
            foreach (var opening in row.createTimes.Select(time => now.Date + time))
            {
                var start = opening.AddSeconds(row.waitTime);
                if (now < opening || now >= start || Server.Tables.technicalBattleData.Find(row.technicalId) is not { } battle || !_opened.Add((row.id, opening)))
                    continue;
                var terms = new RoomTerms
                {
                    Field = battle.startFieldNo, Duration = (int)battle.limitTime.TotalSeconds, Places = battle.joinCapacity, Wait = (start - now).TotalSeconds,
                };
                for (var i = 0; i < row.makeNum; i++)
                    _ = new SkillBattleRoom(Server, battle, terms) { AutoRoom = row.id };
            }
        }
        _opened.RemoveWhere(room => room.opening.Date < now.Date);
    }
}
