namespace LocalServer;

/// <summary>Score event room for one player. Points grow with the damage dealt, and are highest when all monsters are defeated.</summary>
public sealed class ScoreRoom(Server server, TotalPointRankingEventRoomElement room, Character maker) : Room(server, PvpRoomMode.TotalPointRanking, new()
{
    Field = room.mapNo, Duration = room.limitTimeSec, Wait = room.waitTimeSec, MasterNo = room.roomID, Rule = FieldVsRule.TotalPointRanking, Maker = maker,
    Price = room.key_item_no > 0 ? new(Item: room.key_item_no, Count: 1) : default,
    TimeToRise = server.Tables.constData.pvDeathWaitSec,
})
{
    long _life;

    /// <summary>Result of the room; null until it has ended.</summary>
    public TotalPointRankingEventResult? Result { get; private set; }

    public override bool Welcomes(Character character) => character == maker;

    // A player who leaves gives up, and may start another room at once.
    protected override bool KeepsPlaces => false;

    // Damage to helpers summoned by a boss does not count, because the score compares the damage with the health that all monsters had at
    // the start.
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
        // Share of the monsters' health that the player has taken away. It is limited to 1, because monsters that heal can take more damage
        // than the health they started with.
        var part = isCleared ? 1 : Math.Min((double)(Find(maker)?.Damage ?? 0) / Math.Max(_life, 1), 1);
        Result = Server.Get<ScoreEvents>().Count(maker, room, part, isCleared);
        Finish();
    }
}
