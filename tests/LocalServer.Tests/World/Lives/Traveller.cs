using static LocalServer.Diary;

namespace LocalServer;

/// <summary>
/// A simulated player of average skill, who starts as a new player: does quests, hunts monsters that suit its level, drinks potions when
/// hurt, and spends gold on jobs, skills and gear.
/// </summary>
public sealed partial class Traveller : IDisposable
{
    const int Town = 10001;

    /// <summary>Seconds for the first dialogues of a new player; seconds for loading a map.</summary>
    const double Welcome = 90, Loading = 4;

    readonly RunningServer _running;
    readonly Fighter _fighter;
    readonly Calling _calling;
    readonly Manner _manner;
    DateTimeOffset _start;
    int _level = 1;

    /// <param name="running">Server on which to play.</param>
    /// <param name="calling">Career of the simulated player.</param>
    /// <param name="manner">How well the simulated player plays.</param>
    public Traveller(RunningServer running, Calling calling, Manner manner = Manner.ByHand)
    {
        _running = running;
        _calling = calling;
        _manner = manner;
        _start = running.Now;
        var isAutomatic = manner == Manner.ByItself;
        _fighter = new(running, calling.Name, Town)
        {
            Clumsiness = isAutomatic ? 0.05 : 0.12, Nimbleness = manner switch { Manner.ByItself => 0, Manner.Practised => 0.85, _ => 0.35 }, StepsAside = IsPractised,
        };
        Note(Kind.Place, MapName);
        Rest(Welcome);
    }

    public int Level => Character.Level;
    public double Minutes => _fighter.Now / 60;
    public Diary Diary { get; } = new();

    Player Player => _fighter.OnServer;
    Character Character => Player.Character;
    Field Here => Player.Field;
    GlobalResources Tables => _running.Server.Tables;
    string MapName => _running.Server.Named(Here.Rules!);
    List<Item> Bag => _running.Server.Items.In((int)InventoryType.BAG, Character);

    public void Play(int untilLevel, double longest)
    {
        while (Level < untilLevel && Minutes < longest)
        {
            Reckon();
            // Updates the server's date as well, so that daily and hourly limits are reset.
            _running.Now = _start + TimeSpan.FromMinutes(Minutes);
            if (_fighter.Hp <= 0)
                GetUp();
            else if (Call is { } call)
                Try(call.name, call.play);
            else if (NextTown() is { } town)
                RunErrands(town);
            else if (Craft())
                continue;
            else if (Peddler is { } peddler)
                _ = Visit(peddler.npcNo) && peddler.IsForLevel(Level) && Treat(peddler);
            else if (NextSight is { } sight)
                Stroll(sight);
            else if (Missing is { } source)
                Hunt(source);
            else if (NextQuest() is { } quest)
                Pursue(quest);
            else
                Hunt(ForWorkshop ?? NextPrey());
            Grow();
        }
    }

    public void Dispose() => _fighter.Dispose();

    void Grow()
    {
        for (; _level < Level; _level++)
            Note(Kind.Level, $"{_level + 1}, {Earned:0} G earned so far");
        if (Character.StatusPoints >= 3)
        {
            var times = Character.StatusPoints / 3;
            _fighter.Peer.Ask<StatusApplyResponsepPacket>(new StatusApplyRequestPacket(new(0, _calling.Points.outSTR * times, _calling.Points.outINT * times, 0,
                _calling.Points.outVIT * times)));
        }
        Learn();
    }

    void GetUp()
    {
        _fighter.GiveUp();
        Rest(Loading);
        _lastErrands = 0;
        _isInNeed = true;
    }

    void Rest(double seconds)
    {
        if (IsPractised)
        {
            // Runs the server while the player is resting, so that events begin and end on time.
            for (var end = _fighter.Now + seconds; _fighter.Now < end;)
            {
                _fighter.Wait(Math.Min(end - _fighter.Now, 10));
                _running.Now = _start + TimeSpan.FromMinutes(Minutes);
            }
            return;
        }
        for (var end = _fighter.Now + seconds; _fighter.Now < end && _fighter.Hp > 0;)
            _fighter.Step();
    }

    string Named(ItemElement kind) => _running.Server.Named(kind);

    string Named(DungeonElement dungeon) => _running.Server.Named("ChallengeDungeon", dungeon.id, dungeon.name);

    void Note(Kind kind, string what) => Diary.Note(new(Minutes, Level, MapName, Character.Money, kind, what));
}
