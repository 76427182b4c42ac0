// Rule: effects on a character last through portals and lost connections until their time is over. Only fights between players begin
// without them.
public sealed partial class EverydayLife
{
    const string WhatWasThere = "What was there is there again";

    /// <summary>Longest time in seconds that entering the next map may take.</summary>
    const double LongWay = 30;

    /// <summary>Active effects on the player's character, each with the time at which it began.</summary>
    readonly Dictionary<(string word, float value), double> _working = [];
    ILookup<(string word, float value), float>? _lengths;
    Player? _seat;

    /// <summary>Forgets the effects when the player logs out, because the character loses them then.</summary>
    void ForgetAfterVisits() => Server.Presence.Left += left =>
    {
        if (left == Mine)
            _working.Clear();
    };

    /// <summary>
    /// Compares the effects before and after entering a map. The server creates a new <see cref="Player"/> object each time, whatever the
    /// reason.
    /// </summary>
    void WatchCrossings()
    {
        // Effects end on purpose where players fight each other, even if the player is there only for a moment.
        if (Mine.Last is { Field: { IsAmongFoes: true } place } && place != _seat?.Field)
            _working.Clear();
        if (!IsPlaying || OnServer is not { IsReady: true } me)
            return;
        var now = Working(me).ToHashSet();
        if (_seat is { } before && before != me && me.IsAlive && !me.Field.IsBattle && me.Field.Rules?.field_rule.IsBetweenPlayers() is not true)
        {
            foreach (var ((word, value), since) in _working.Where(pair => !now.Contains(pair.Key) && Server.Time + LongWay < pair.Value + LengthOf(pair.Key)))
                Fault(WhatWasThere, $"{word} {value} has gone on the way from field {before.Field.No} to {me.Field.No}");
        }
        _seat = me;
        foreach (var over in _working.Keys.Where(one => !now.Contains(one)).ToArray())
            _working.Remove(over);
        foreach (var one in now)
            _working.TryAdd(one, Server.Time);
    }

    /// <summary>
    /// Helpful effects with a time limit. Harmful effects and those that belong to a map are left out, because they end on purpose when the
    /// character leaves the map.
    /// </summary>
    static IEnumerable<(string word, float value)> Working(Player player)
    {
        foreach (var word in Change.All.Keys.Where(player.Afflictions.Has))
        {
            var percent = MathF.Round(100 * player.Afflictions.Share(word));
            if (!Change.IsHarm(word, percent))
                yield return (word, percent);
        }
        if (player.Shape != 0)
            yield return ("transform", player.Shape);
        if (player.Field.Monsters.FirstOrDefault(monster => monster.Caller == player) is { } helper)
            yield return ("call", helper.Kind.monster_no);
        if (player.IsBoosted && player.Character.JobExp > LongWay * Player.BoostPrice(player.Session.Server))
            yield return (Tailwind, 0);
    }

    /// <summary>Shortest duration of an effect in seconds, according to the scripts of all items and skills that cause it.</summary>
    double LengthOf((string word, float value) what)
    {
        _lengths ??= Tables.itemData.values.Select(item => item.script).Concat(Tables.skillData.values.Select(skill => skill.script))
            .SelectMany(ScriptCommand.Read).ToLookup(command => (command.Word, command.Number(0)), command => command.Number(1));
        return what.word == Tailwind ? double.PositiveInfinity : _lengths[what].DefaultIfEmpty(0).Min();
    }

    const string Tailwind = "the Tailwind";
}
