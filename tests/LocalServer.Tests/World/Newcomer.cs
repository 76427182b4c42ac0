using static ItemElement;

namespace LocalServer;

/// <summary>
/// Somebody who plays for the first time, neither well nor badly: fights what suits the level, drinks when it hurts, and goes
/// to town when the tea is gone, to sell what was found and to buy the best that can be had for it.
/// </summary>
public sealed class Newcomer : IDisposable
{
    const int Town = 10001, Rise = 10101, Steps = 10102, Kiln = 10103;
    const int Tea = 1010027, StrongTea = 1010028;

    /// <summary>Seconds to listen to people at the beginning, to choose the next monster, and for everything in town.</summary>
    const double Welcome = 150, Breath = 6, Errands = 75;

    /// <summary>Money that is kept for the road.</summary>
    const long PriceOfTea = 60;

    /// <summary>Nobody hunts longer than this without a look at the shops.</summary>
    const double LongestHunt = 420;

    // The kinds of monsters that a level is up to, by the field where they live.
    static readonly (int level, int field, int kind)[] Prey =
        [(1, Rise, 1), (2, Rise, 5), (3, Rise, 2), (4, Rise, 6), (5, Rise, 3), (6, Steps, 7), (8, Steps, 10), (10, Steps, 11), (12, Steps, 12), (13, Kiln, 13), (14, Kiln, 14)];

    readonly RunningServer running;
    readonly Fighter fighter;
    readonly Calling calling;
    double left, ready;
    int field = Rise;

    public Newcomer(RunningServer running, string name, Calling calling)
    {
        (this.running, this.calling) = (running, calling);
        fighter = new(running, name) { Clumsiness = 0.12, Nimbleness = 0.35 };
        Rest(Welcome);
    }

    public int Level => Character.Level;
    public double Minutes => fighter.Now / 60;
    public int Deaths { get; private set; }
    public long Earned { get; private set; }
    public long Spent { get; private set; }
    public long SpentOnTea { get; private set; }

    /// <summary>When each level was reached, and what was bought when.</summary>
    public List<(double minutes, string what)> Diary { get; } = [];

    Character Character => fighter.OnServer.Character;
    GlobalResources Tables => running.Server.Tables;
    List<Item> Bag => running.Server.Items.In((int)InventoryType.BAG, Character);
    IEnumerable<ItemElement> Worn => Character.Worn.Values.Select(uid => Tables.itemData.Find(running.Server.Items.Find(Character, uid)!.No)!);

    public string Outfit => string.Join(", ", Worn.Select(item => item.jpName));

    public void Play(int untilLevel, double longest)
    {
        for (var level = Level; Level < untilLevel && Minutes < longest;)
        {
            Hunt();
            if (Level > level)
                Grow(level = Level);
            if (fighter.Hp <= 0)
            {
                Deaths++;
                fighter.GiveUp();
                Shop();
            }
            else if (Count(Tea) + Count(StrongTea) == 0 || fighter.Now - left > LongestHunt)
            {
                fighter.Go(Town);
                Shop();
            }
        }
    }

    public void Dispose() => fighter.Dispose();

    void Hunt()
    {
        // What hunts somebody comes before what somebody hunts.
        var money = Character.Money;
        var prey = fighter.Hunter is { } hunter && fighter.Sees(hunter) ? hunter : Seek();
        fighter.Fight(prey, () =>
        {
            if (fighter.Hp < 0.4 * fighter.Status.inMaxHP)
                Drink();
            var (skill, time, pause) = Level < 5 ? (Fighter.Sweep, 1.1, 8.0) : calling.Skill;
            if (fighter.Now < ready || fighter.Status.inSP < running.Server.Skills.Find(skill)!.Skill.consume_skill_point
                || !fighter.Sees(prey) || Vector3.Distance(fighter.PlaceOf(prey), fighter.Position) > Math.Min(fighter.Arms.Range, 9))
                return;
            ready = fighter.Now + pause;
            fighter.Strike(prey, skill, time);
        });
        Earned += Character.Money - money;
        if (fighter.Hp > 0)
            Rest(Breath);
    }

    // Two kinds by turns are more fun than one.
    SeatNo Seek()
    {
        var fitting = Prey.Where(prey => prey.level <= Level && prey.field == field).TakeLast(2).ToArray();
        var kind = fitting[running.Server.Random.Next(fitting.Length)].kind;
        var home = Tables.fieldMonsterData.values.First(area => area.field_no == field && area.monster_no == kind);
        var middle = (home.respawn_begin + home.respawn_end) / 2;
        for (var tries = 0; ; tries++)
        {
            if (fighter.Find(kind) is { } monster)
                return monster;
            Assert.True(tries < 900, $"There is no monster {kind} in {field}.");
            fighter.Walk(middle);
            fighter.Step();
        }
    }

    void Drink()
    {
        if ((Bag.Find(item => item.No == StrongTea) ?? Bag.Find(item => item.No == Tea)) is { } tea)
            fighter.Peer.Send(new InventoryUseRequestPacket(tea.Uid, false, 0));
    }

    void Grow(int level)
    {
        Diary.Add((Minutes, $"level {level}"));
        fighter.Peer.Ask<StatusApplyResponsepPacket>(new StatusApplyRequestPacket(calling.Points));
        if (level == Tables.constData.firstJobChangeLevel)
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, fighter.Peer.Ask<JobChangeRespons>(new JobChangeRequest(calling.Job)).result);
    }

    void Shop()
    {
        var money = Character.Money;
        Visit(NPCType.Shop);
        foreach (var item in Bag.Where(item => Tables.itemData.Find(item.No) is { itemKind: NewItemKind.COLLECTION, isSale: 1 } || IsOutgrown(item)))
            fighter.Peer.Ask<SelResponsePacket>(new SelRequestPacket(item.Uid, item.Count));
        Earned += Character.Money - money;
        money = Character.Money;
        BuyBest(NPCType.WeaponShop, NewItemKind.WEAPON, PriceOfTea);
        // Whoever saves for a weapon spends little on clothes.
        var kept = Wishes(NPCType.WeaponShop, NewItemKind.WEAPON).Any() ? Character.Money * 2 / 3 + PriceOfTea : PriceOfTea;
        BuyBest(NPCType.Shop, NewItemKind.ARMOR, kept);
        BuyBest(NPCType.WeaponShop, NewItemKind.ARMOR, kept);
        Visit(NPCType.Shop);
        var tea = Level < 6 ? Tea : StrongTea;
        var price = Tables.itemData.Find(tea)!.buyPrice;
        var cups = (int)Math.Clamp(12 - Count(tea), 0, Character.Money / price);
        if (cups > 0)
            fighter.Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(tea, cups));
        SpentOnTea += cups * price;
        Spent += money - Character.Money;
        Rest(Errands);
        field = Prey.Last(prey => prey.level <= Level).field;
        fighter.Go(field);
        left = fighter.Now;
    }

    IEnumerable<ItemElement> Wishes(NPCType keeper, NewItemKind kind) => Tables.npcData.FindAll(Town).First(npc => npc.npcType == keeper).shopNos
        .SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!)
        .Where(item => item.itemKind == kind && Level >= item.equipLv && item.equipJobIds.Contains(Character.Job) && Worth(item) > WorthInPlaceOf(item));

    void BuyBest(NPCType keeper, NewItemKind kind, long kept)
    {
        Visit(keeper);
        while (Wishes(keeper, kind).Where(item => item.buyPrice + kept <= Character.Money).MaxBy(Worth) is { } wish)
            Buy(wish);
    }

    void Buy(ItemElement wish)
    {
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, fighter.Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(wish.itemNo, 1)).result);
        var bought = Bag.FindLast(item => item.No == wish.itemNo)!.Uid;
        fighter.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(bought, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        if (wish.isWeapon)
            fighter.Arms = wish.itemsubKind == calling.Weapon ? calling.Arms : Fighter.Sword;
        Diary.Add((Minutes, $"{wish.jpName} for {wish.buyPrice}"));
    }

    bool IsOutgrown(Item item) => Tables.itemData.Find(item.No) is { isSale: 1 } kind && (kind.isWeapon || kind.isArmor)
        && !Character.Worn.ContainsValue(item.Uid) && Worth(kind) <= WorthInPlaceOf(kind);

    int WorthInPlaceOf(ItemElement item) => Worn
        .Where(worn => worn.itemKind == item.itemKind && (item.isWeapon || worn.itemsubKind == item.itemsubKind)).Select(Worth).DefaultIfEmpty(0).Max();

    // A weapon of another kind is of no use to somebody who has one of his own.
    int Worth(ItemElement item) => item.isWeapon
        ? item.itemsubKind == calling.Weapon ? 100 + Math.Max(item.atkToMob, item.matkToMob) : 1
        : item.isHead || item.isTop || item.isBottom ? 10 * (item.defToMob + item.mdefToMob) + item.adjustHP
        : item.isMountKeyItem ? 1 : 0;

    int Count(int no) => Bag.Where(item => item.No == no).Sum(item => item.Count);

    void Visit(NPCType kind)
    {
        var place = Tables.npcData.FindAll(Town).First(npc => npc.npcType == kind).position;
        fighter.Peer.Send(new MoveDetailRequestPacket(place, default));
        fighter.Hear();
    }

    void Rest(double seconds)
    {
        for (var end = fighter.Now + seconds; fighter.Now < end && fighter.Hp > 0;)
            fighter.Step();
    }
}

/// <summary>What somebody wants to become: the weapon, the job from level 5, its skill with its time and pause, and the values that grow.</summary>
public sealed record Calling(NewItemSubKind Weapon, int Job, Arms Arms, (int no, double time, double pause) Skill, StatusPoints Points);
