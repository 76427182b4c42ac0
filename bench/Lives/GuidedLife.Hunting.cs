using Equip;
using static Morvik.AutoGuide.AutoGuidePlayerController;

// Measures what auto-hunt earns while nobody sits in front of it.
public sealed partial class GuidedLife
{
    const double Hour = 3600;

    /// <summary>Value of all items in the bag that shops buy.</summary>
    long FindsWorth => Bag.Sum(item => Tables.itemData.Find(item.No) is { isSale: 1 } kind ? (long)kind.sellPrice * item.Count : 0);

    /// <summary>
    /// Hunts in the best gear on each map that allows auto-hunt, or again and again in one dungeon, and prints what an hour there is worth.
    /// </summary>
    /// <param name="minutes">Minutes of game time in each place.</param>
    /// <param name="place">ID of the only map or dungeon; 0 for all maps.</param>
    public void Hunt(double minutes, int place)
    {
        TakeTheBest();
        // Achievements also pay for defeated monsters, but only once.
        Me.Achievements = [.. Tables.achievementData.FindAll(_ => true).Select(deed => deed.achive_no)];
        if (Tables.challeDungeonData.Find(place) is { } dungeon)
            Earn(dungeon.name, minutes, () => Enter(dungeon));
        foreach (var field in Tables.fieldData.values.Where(field => field is { field_type: FieldType.Mob, autoHuntType: FieldElement.AutoHuntType.Free }
            && (place > 0 ? field.field_no == place : field.field_no < FieldElement.FirstPrivateNo)))
        {
            LocalServer.Travel.Send(OnServer!, LocalServer.Places.At(Server, field.field_no, 0));
            Until(() => Net.channelFieldNo == field.field_no && IsPlaying, field.field_jname);
            Earn(field.field_jname, minutes, () => { });
        }
    }

    /// <param name="place">Name of the place.</param>
    /// <param name="minutes">Minutes of game time.</param>
    /// <param name="goBack">Leads the character back to the monsters after auto-hunt has ended.</param>
    void Earn(string place, double minutes, Action goBack)
    {
        // Makes room for whatever the monsters drop.
        foreach (var item in Bag.Where(item => !OnServer!.Bag.IsWorn(item)))
            OnServer!.Bag.Take(item, item.Count);
        var (gold, finds, begin) = (Me.Money, FindsWorth, Clock.Now);
        var felled = new Dictionary<string, int>();
        LocalServer.Monster[] seen = [];
        while (Clock.Now < begin + 60 * minutes)
        {
            base.Step();
            if (OnServer is { Field.Monsters: var monsters })
            {
                foreach (var monster in seen.Where(monster => monster.Hp <= 0 && !monsters.Contains(monster)))
                    felled[monster.Kind.monster_jname] = felled.GetValueOrDefault(monster.Kind.monster_jname) + 1;
                seen = [.. monsters];
            }
            if (Own.isDead)
                GetUp();
            else if (IsQuiet && !Guide.IsRunning)
            {
                goBack();
                Guide.Begin(AutoType.Hunt);
            }
        }
        var hours = (Clock.Now - begin) / Hour;
        var (inGold, inFinds) = ((Me.Money - gold) / hours, (FindsWorth - finds) / hours);
        Console.WriteLine($"{place,-22}{inGold + inFinds,8:0} G an hour: {inGold:0} in gold, {inFinds:0} in finds; defeated {felled.Values.Sum() / hours:0} ("
            + $"{string.Join(", ", felled.Select(kind => $"{kind.Key} {kind.Value / hours:0}"))})");
    }

    /// <summary>Enters a dungeon alone, unless the character is still in it.</summary>
    void Enter(ChallengeDungeonElement dungeon)
    {
        if (SceneManager.inst.isInstanceField)
            return;
        var keeper = Tables.npcData.Find(dungeon.shopNo)!;
        if (Net.channelFieldNo != keeper.fieldNo)
            LocalServer.Travel.Send(OnServer!, new LocalServer.Place(keeper.fieldNo, 0, keeper.position - 2 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == keeper.fieldNo && IsPlaying, keeper.name);
        Me.Dp = null;
        Do(Morvik.ServerAPI.CreateChallengeRoom(_ => { }, dungeon.id, 0, 0, "", 1, 900, 120, false, 0, 0, 0, 0));
        CommonApi.PvpEnterMap(Server.Get<LocalServer.Rooms>().Open.OfType<LocalServer.DungeonRoom>().Last(room => !room.IsOver).Copy.No);
        Until(() => SceneManager.inst.isInstanceField && IsPlaying, "the first floor");
        PagedMessageWindow.DestroyWindow();
    }

    /// <summary>Equips the best gear that the character's level and job allow, with all improvements by smiths.</summary>
    void TakeTheBest()
    {
        foreach (var kind in Tables.itemData.values.Where(kind => !kind.isMountKeyItem && _calling.Fits(Me, kind, Server))
            .GroupBy(kind => (kind.itemKind, kind.itemsubKind)).Select(kinds => kinds.MaxBy(_calling.Worth)!).ToArray())
        {
            OnServer!.Bag.Add(kind, 1);
            var item = Bag.Last(item => item.No == kind.itemNo);
            item.Level = Math.Max(kind.upgMaxLv, 1);
            if (EquipArousalUtil.IsPossible(kind))
            {
                item.Arousals = EquipArousalUtil.GetMaxCount(kind);
                item.RefineLevel = Math.Min(item.Arousals, Tables.ItemRefineRecipesData.GetMaxLv(Clock.LocalTime.DateTime));
                item.LimitOverLevel = Math.Min(item.Arousals, Tables.itemLimitOverLevelData.GetMaxLv(Clock.LocalTime.DateTime));
            }
            Server.Items.Save(item);
        }
        OnServer!.ShowStatus();
        Do(WearTheBest());
    }
}
