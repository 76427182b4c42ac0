/*
 * Looks after a simulated character between fights: it spends points, learns skills, changes gear,
 * and runs errands such as selling, buying and changing jobs. TakeCare does this in a fixed order,
 * at intervals kept in _looksAt; FollowTheHand and a change of map set that to zero, so that the
 * next look comes early. A new watcher does only what its finished lessons allow. Requests go
 * through Do, which waits up to 30 seconds for them to end, so that a later step can build on the
 * result. GrowUp instead writes the progress of a higher level straight into the character's
 * record.
 */
using System.Collections;
using GELM.IntegrateEquip;
using static TutorialActionElement;

// Changes the character's job, equips better gear and buys supplies.
public sealed partial class GuidedLife
{
    const int Cups = 12;
    const double BetweenLooks = 20;

    /// <summary>
    /// Skills that were still missing after an attempt to learn them. Without this set, Learn would
    /// pick the same refused skill at each look and never reach the next one.
    /// </summary>
    readonly HashSet<int> _refused = [];
    readonly HashSet<ActionType> _lessons = [];
    double _looksAt;

    /// <summary>
    /// Gives 0 if no job follows. A job that is not in the list has index -1, so next is 0 and
    /// fails the first test; the last job fails the second.
    /// </summary>
    int NextJob => Array.IndexOf(_calling.Jobs, Me.Job) + 1 is > 0 and var next && next < _calling.Jobs.Length ? _calling.Jobs[next] : 0;

    /// <summary>Changes to new jobs, equips better gear and buys potions.</summary>
    void TakeCare()
    {
        // Leaving here does not move _looksAt, so a look prevented by a fight is tried again at
        // the next call.
        if (Clock.Now < _looksAt || OnServer is null || Own.skillContoroler.isAttacking() || Own.foes.AreNear)
            return;
        _looksAt = Clock.Now + BetweenLooks;
        // Integer division works in lots of three points: 7 points give times = 2.
        if (Knows(ActionType.StatusUp) && Me.StatusPoints >= 3 && Me.StatusPoints / 3 is var times)
            Do(CommonApi.ApplyStatusStart(null, 0, _calling.Points.outSTR * times, _calling.Points.outINT * times, 0, _calling.Points.outVIT * times));
        if (Knows(ActionType.SkillLearn))
            Learn();
        if (_watcher == Watcher.New)
        {
            if (Knows(ActionType.RecommendEquip))
                Do(WearTheBest());
            return;
        }
        Dress();
        // Away from town, errands need both a bag without meals and more than 1000 money; Stock
        // then looks at the shops of the home map.
        if (IsInTown || Count(IsMeal) == 0 && Me.Money > 1000)
            RunErrands();
    }

    bool Knows(ActionType lesson) => _watcher == Watcher.Practised || _lessons.Contains(lesson);

    /// <summary>Finishes the current tutorial. From then on the simulated player knows how to do what it teaches.</summary>
    void FollowTheHand()
    {
        _lessons.Add(Lessons.currentActionType);
        _looksAt = 0;
        if (Lessons.currentActionType != ActionType.WordingsTalk)
            Note($"is taught {Lessons.currentActionType}");
        Lessons.MarkFinishedTutorial();
        Lessons.EndTutorial();
    }

    /// <summary>Gives a character that starts at a higher level the quests, skills and money of the levels below.</summary>
    void GrowUp(int level)
    {
        Me.Level = level;
        // These values replace the old ones: level 10 gives 27 status points, 10000 money and 5000
        // job experience.
        Me.StatusPoints = 3 * (level - 1);
        Me.Money = 1000 * level;
        Me.JobExp = 500 * level;
        // A job without a setting of its own opens at firstJobChangeLevel. Each pass overwrites
        // Me.Job, so the last job in the list that the level allows becomes the current one.
        foreach (var job in _calling.Jobs.Where(job => (Tables.secondFeatureSettingData.Find(job)?.unlockLevel ?? Tables.constData.firstJobChangeLevel) <= level))
        {
            Me.Job = job;
            Me.Jobs[job] = new() { IsOpen = true };
            Me.Skills.AddRange(Server.Skills.LevelsOf(job).Where(no => !Me.Skills.Contains(no) && Tables.skillItemData.Find(no)!.limitLv <= level));
        }
        foreach (var quest in Tables.questData.FindAll(quest => quest.repeatType == QuestElement.RepeatType.Normal && int.Parse(quest.recommendLevel) < level))
            Me.DoneQuests[quest.questId] = new(2026, 1, 1);
        Server.Characters.Save(Me);
    }

    void Learn()
    {
        // Sorts by required level, then by cost: a skill for level 5 that costs 300 comes before
        // one for level 10 that costs 100. Only the first is tried in each look.
        var lessons = Tables.jobData.FindSkillJobs(Me.Job).SelectMany(job => Server.Skills.LevelsOf(job.id))
            .Where(no => !Me.Skills.Contains(no) && !_refused.Contains(no)).Select(no => Tables.skillItemData.Find(no)!)
            .Where(skill => skill.limitLv <= Level && skill.costPoint <= Me.JobExp).OrderBy(skill => (skill.limitLv, skill.costPoint));
        if (lessons.FirstOrDefault() is not { } lesson)
            return;
        Do(SkillMenuMethod.LearnTask(null, Me.Job, [lesson]));
        if (Me.Skills.Contains(lesson.skill_item_no))
            Note($"learns {GlobalResources.instance.skillItemData.Find(lesson.skill_item_no)!.fullName}");
        else
            _refused.Add(lesson.skill_item_no);
    }

    /// <summary>Buys gear from shops and workshops without walking there, and equips the best.</summary>
    void Dress()
    {
        var goods = Tables.fieldData.values.SelectMany(field => Tables.npcData.FindAll(field.field_no)).SelectMany(Goods).Select(kind => (kind, price: kind.buyPrice))
            .Concat(Tables.clientRecipesData.values.Where(recipe => recipe.recipeType == ClientRecipesElement.RecipeType.Npc && !recipe.taking)
                .Select(recipe => (kind: Tables.itemData.Find(recipe.createProductInfos[0].item_no)!, price: recipe.create_cost)));
        // Leaves out orbs and mounts, because they are never recommended. They would be sold as unworn gear and bought again.
        var wish = goods.Where(good => !good.kind.isJewel && _calling.Fits(Me, good.kind, Server) && good.price + 100 < Me.Money
            && _calling.Worth(good.kind) > 1.1 * Owned(good.kind))
            .OrderByDescending(good => good.kind.isWeapon).ThenByDescending(good => _calling.Worth(good.kind)).FirstOrDefault();
        // Without a match the tuple is empty and its kind is null. Money is deducted only after
        // the bag has accepted the item.
        if (wish.kind is not null && OnServer!.Bag.Add(wish.kind, 1))
        {
            Me.Money -= wish.price;
            var item = Bag.Last(item => item.No == wish.kind.itemNo);
            // Raises the piece to at least half of its highest upgrade, rounded down: 15 gives 7.
            item.Level = Math.Max(item.Level, wish.kind.upgMaxLv / 2);
            Server.Items.Save(item);
            OnServer.ShowStatus();
            Note($"gets {wish.kind.jpName} for {wish.price}");
        }
        // Runs without a purchase too, so that better gear already in the bag is put on.
        Do(WearTheBest());
    }

    static IEnumerator WearTheBest()
    {
        var isChanged = false;
        var data = EquipData.Create();
        yield return data.InventoryInfoList();
        foreach (var group in (EquipGroup[])[EquipGroup.Armor, EquipGroup.Accessory1, EquipGroup.Jewelry1, EquipGroup.Jewelry2])
        {
            Dictionary<EquipPart, long> best = [];
            yield return data.RecommendSet(found => best = found, group);
            foreach (var (part, uid) in best.Where(pair => data.GetUidInCurrentEquipSet(pair.Key) != pair.Value))
                yield return data.Wear(result => isChanged |= result == ServerApiResult.GAMEAPIRESULT_OK, part, uid);
        }
        data.Object.Destroy();
        if (isChanged)
            yield return EquipData.ShowInField();
    }

    IEnumerable<ItemElement> Goods(NPCElement keeper) => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!);

    /// <summary>
    /// Weapons compete with all weapons of their itemKind, other gear only within its subkind.
    /// Dress buys above 1.1 times this value: if the best owned piece is worth 100, a new one must
    /// exceed 110.
    /// </summary>
    double Owned(ItemElement kind) => Bag.Select(item => Tables.itemData.Find(item.No)!)
        .Where(other => other.itemKind == kind.itemKind && (kind.isWeapon || other.itemsubKind == kind.itemsubKind) && _calling.Fits(Me, other, Server))
        .Select(_calling.Worth).DefaultIfEmpty(0).Max();

    void RunErrands()
    {
        var unworn = Bag.Where(item => !Me.Worn.ContainsValue(item.Uid));
        foreach (var item in unworn.Where(item => Tables.itemData.Find(item.No) is { isSale: 1 } kind && (kind.isArmor || kind.isWeapon)))
            Do(CommonApi.SelItemStart(_ => { }, item.Uid, item.Count));
        Stock(kind => kind.adjustHP);
        // A drink that also restores HP is worth 0 here, so it does not count as a supply of SP.
        Stock(kind => kind.adjustHP > 0 ? 0 : kind.adjustSP);
        // A further job needs a setting, the required level, all prerequisite jobs complete and
        // the job master on the current map. Otherwise the errands end here.
        if (NextJob == 0 || Tables.secondFeatureSettingData.Find(NextJob) is not { } setting || Level < setting.unlockLevel
            || !setting.needMasterJobIDList.TrueForAll(job => Server.Skills.IsComplete(Me, job)) || Tables.npcData.Find(JobMaster)!.fieldNo != Net.channelFieldNo)
            return;
        // Gives the character the items that unlock the job. Players find them by exploring, which is not simulated.
        foreach (var (item, count) in setting.unlockItemDict)
            OnServer!.Bag.Add(Tables.itemData.Find(item)!, count);
        ByHand(() => Visit(JobMaster, () => TakeJob(NextJob, isLater: true)));
    }

    int Count(Predicate<ItemElement> which) => Bag.Where(item => which(Tables.itemData.Find(item.No)!)).Sum(item => item.Count);

    static bool IsDrink(ItemElement kind) => kind.itemsubKind == ItemElement.NewItemSubKind.RECOVERY;

    static bool IsMeal(ItemElement kind) => IsDrink(kind) && kind.adjustHP > 0;

    /// <summary>Buys the best potions that the character can easily afford.</summary>
    void Stock(Func<ItemElement, int> worth)
    {
        // A full purchase must cost less than half of the money: with 2400, a potion may cost 99
        // (1188 for 12) but not 100.
        var (keeper, tea) = Tables.npcData.FindAll(IsInTown ? Net.channelFieldNo : Net.homeFieldNo).SelectMany(keeper => Goods(keeper).Select(kind => (keeper, kind)))
            .Where(offer => IsDrink(offer.kind) && offer.kind.buyPrice * Cups < Me.Money / 2).OrderByDescending(offer => worth(offer.kind)).FirstOrDefault();
        // Restocks only below half a purchase: 5 matching potions lead to buying 12 more, 6 do
        // not.
        if (keeper is null || worth(tea) == 0 || Count(kind => IsDrink(kind) && worth(kind) > 0) >= Cups / 2)
            return;
        // Stays FAIL if the visit never gets as far as buying, so the note shows that too.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        ByHand(() => Visit(keeper.npcNo, () => Do(CommonApi.BuyItemStart(answer => result = answer, tea.itemNo, Cups))));
        Note($"buys {tea.jpName}: {result}");
    }

    void TakeJob(int job, bool isLater)
    {
        // Without isLater nothing is unlocked, so the note shows FAIL for opened even when the
        // change itself succeeds.
        var opened = ServerApiResult.GAMEAPIRESULT_FAIL;
        var taken = ServerApiResult.GAMEAPIRESULT_FAIL;
        if (isLater)
            Do(CommonApi.LiberationJobStart(answer => opened = answer, job));
        Do(CommonApi.JobChangeStart(reply => taken = reply.result, job));
        Note($"becomes {Tables.jobData.FindByJobID(job)!.name}: {opened}, {taken}");
        Do(FitOut(job));
    }

    // Equips gear and skills for a new job, as the window for changing jobs does.
    static IEnumerator FitOut(int job)
    {
        InventoryListResponsePacket.Bag[] bag = [];
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return ShortCutManager.m_inst!.LayOutForJob(job, bag);
    }
}
