namespace LocalServer;

/// <summary>A room of a score event, for one player: the more of it falls, the more points it gives, and most when nobody is left.</summary>
public sealed class ScoreRoom(Server server, TotalPointRankingEventRoomElement room, Character maker) : Room(server, PvpRoomMode.TotalPointRanking, new()
{
    Field = room.mapNo, Duration = room.limitTimeSec, Wait = room.waitTimeSec, MasterNo = room.roomID, Rule = FieldVsRule.TotalPointRanking, Maker = maker,
    Price = room.key_item_no > 0 ? new(Item: room.key_item_no, Count: 1) : default,
    TimeToRise = server.Tables.constData.pvDeathWaitSec,
})
{
    long _life;

    /// <summary>How it went; none before its end.</summary>
    public TotalPointRankingEventResult? Result { get; private set; }

    public override bool Welcomes(Character character) => character == maker;

    // Whoever goes out gives up, and may begin anew at once.
    protected override bool KeepsPlaces => false;

    // Helpers that a boss calls are no part of the life that was there at the start.
    protected override bool CountsBlowsAt(Actor target) => target is Monster { IsCalled: false };

    protected override void OnStart()
    {
        Server.Get<ScoreEvents>().Tire(maker);
        Copy.Field.Populate();
        _life = Copy.Field.Monsters.Sum(monster => monster.MaxHp);
    }

    protected override void OnTick()
    {
        if (Copy.Field.MonstersLeft == 0)
            Conclude(isCleared: true);
    }

    protected override void OnTimeUp() => Conclude(isCleared: false);

    void Conclude(bool isCleared)
    {
        Copy.Field.Monsters.ToList().ForEach(Copy.Field.Dismiss);
        // After a healing the same life is hurt twice, but counts once.
        var part = isCleared ? 1 : Math.Min((double)(Find(maker)?.Damage ?? 0) / Math.Max(_life, 1), 1);
        Result = Server.Get<ScoreEvents>().Count(maker, room, part, isCleared);
        Finish();
    }
}
