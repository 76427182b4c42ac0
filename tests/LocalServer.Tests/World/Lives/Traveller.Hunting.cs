using static ItemElement;
using static LocalServer.Diary;

namespace LocalServer;

public sealed partial class Traveller
{
    readonly Dictionary<int, double> _ready = [];

    /// <summary>For each kind of monster that has killed the player, the level from which the player attacks this kind again.</summary>
    readonly Dictionary<int, int> _lessons = [];
    List<Attack> _attacks = [];

    /// <summary>Seconds between two fights.</summary>
    double Breath => _manner switch { Manner.ByItself => 1, Manner.Practised => 2, _ => 6 };

    /// <summary>The simulated player drinks a potion when its health falls below this share.</summary>
    double Thirst => _manner == Manner.Unwise ? 0.05 : 0.45;

    /// <summary>Goes to the area where a kind of monster lives, and fights one of them.</summary>
    void Hunt(FieldMonsterElement home)
    {
        if (!GoTo(home.field_no) || Seek(home) is not { } prey)
            return;
        Fight(prey);
        // Also fights monsters that attack while the player is resting.
        for (var rested = _fighter.Now + Breath; _fighter.Hp > 0 && (_fighter.Now < rested || Pursuer is not null);)
        {
            if (Pursuer is { } hunter)
                Fight(hunter);
            else
                _fighter.Step();
        }
    }

    SeatNo? Seek(FieldMonsterElement home)
    {
        for (var tries = 0; tries < 20; tries++)
        {
            if (_fighter.Find(home.monster_no) is { } monster)
                return monster;
            var corner = Vector3.Lerp(home.respawn_begin, home.respawn_end, tries == 0 ? 0.5f : _running.Server.Random.NextSingle());
            if (!GoTo(corner, 3))
                return null;
            Rest(2);
        }
        return null;
    }

    void Fight(SeatNo prey)
    {
        var kind = (Here.Find(prey) as Monster)?.Kind;
        if (kind is null || IsPractised && FightAsEver(prey, kind))
            return;
        var begun = _fighter.Now;
        var worst = 0.0;
        _fighter.Hits.Clear();
        while (_fighter.Sees(prey) && _fighter.Hp > 0 && _fighter.Now < begun + 600)
        {
            if (Player.Hp < Thirst * Player.MaxHp)
                Drink(kind => kind.adjustHP, Player.MaxHp - Player.Hp);
            if (Player.Sp < 0.25 * Player.Status.inMaxSP)
                Drink(kind => kind.adjustHP > 0 ? 0 : kind.adjustSP, Player.Status.inMaxSP - Player.Sp);
            var distance = Vector3.Distance(_fighter.PlaceOf(prey), _fighter.Position);
            if (_fighter.IsBusy)
                _fighter.Step();
            else if (distance > _fighter.Arms.Range)
                Approach(prey);
            else if (_attacks.Find(attack => _fighter.Now >= _ready.GetValueOrDefault(attack.Facts.No) && attack.CanReach(distance)
                && Player.Sp >= attack.Facts.Skill.consume_skill_point) is { } attack)
            {
                _ready[attack.Facts.No] = _fighter.Now + attack.Facts.Skill.cool_time;
                _fighter.Use(prey, attack.Facts.No, attack.Time, attack.Volumes);
            }
            else
                _fighter.Strike(prey);
        }
        var blows = _fighter.Hits.Where(hit => hit.inHitSeatNumber == _fighter.Seat).Select(hit => (double)hit.inDamage / Player.MaxHp).ToArray();
        worst = blows.DefaultIfEmpty(0).Max();
        var name = _running.Server.Named(kind);
        if (Diary.Note(kind, name, Level, _fighter.Now - begun, blows.Sum(), worst))
            Note(Kind.Foe, name);
        if (_fighter.Hp > 0)
            return;
        _lessons[kind.monster_no] = Level + 1;
        Note(Kind.Fall, $"by {name} of level {kind.level_no}, {blows.Length} blows in {_fighter.Now - begun:0} s, "
            + $"the hardest {worst:0%}, {Count(IsRemedy)} remedies left");
    }

    void Approach(SeatNo prey)
    {
        _fighter.Walk(Footpath.Find(Here, _fighter.Position, _fighter.PlaceOf(prey))[0]);
        _fighter.Step();
    }

    /// <summary>Drinks the potion from the bag that matches the missing amount best.</summary>
    void Drink(Func<ItemElement, int> worth, long missing)
    {
        if (Bag.Where(item => IsRemedy(item) && worth(KindOf(item)) > 0 && _fighter.Now >= _ready.GetValueOrDefault(item.No))
            .MinBy(item => Math.Abs(missing - worth(KindOf(item)))) is not { } cup)
            return;
        _ready[cup.No] = _fighter.Now + KindOf(cup).cooltime;
        _fighter.Peer.Send(new InventoryUseRequestPacket(cup.Uid, false, 0));
        _fighter.Hear();
    }

    /// <summary>
    /// Chooses the next kind of monster to hunt. The strongest ones that suit the player's level and are not too far away take turns.
    /// </summary>
    FieldMonsterElement NextPrey()
    {
        var fitting = Homes.Where(home => Suits(KindOf(home)) && KindOf(home).level_no <= Level && !IsBoss(home))
            .OrderBy(home => KindOf(home).level_no).TakeLast(2).ToArray();
        return fitting[_running.Server.Random.Next(fitting.Length)];
    }

    IEnumerable<FieldMonsterElement> Homes => Tables.fieldMonsterData.values.Where(home => !home.isCalled && Places.IsShared(_running.Server, home.field_no));

    /// <summary>
    /// Whether the simulated player is willing to fight a kind of monster. Below level 6 it avoids monsters above its own level.
    /// </summary>
    bool Suits(MonsterElement kind) => Level >= kind.level_no - (Level < 6 ? 0 : Tables.constData.autoPlayLevelsAbove)
        && Level >= _lessons.GetValueOrDefault(kind.monster_no);

    static bool IsBoss(FieldMonsterElement home) => home.dungeonSpownCount == 1;

    MonsterElement KindOf(FieldMonsterElement home) => Tables.monsterData.Find(home.monster_no)!;

    ItemElement KindOf(Item item) => Tables.itemData.Find(item.No)!;

    bool IsRemedy(Item item) => KindOf(item) is { itemKind: NewItemKind.USE, itemsubKind: NewItemSubKind.RECOVERY };

    int Count(Predicate<Item> which) => Bag.Where(item => which(item)).Sum(item => item.Count);
}
