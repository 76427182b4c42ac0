using static ItemElement;
using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// What it does with what it has earned.
public sealed partial class Traveller
{
    /// <summary>Seconds before one counter, and the longest time without a look at the shops.</summary>
    const double Browsing = 15, LongestTrip = 900, ShortestTrip = 300;

    const int Cups = 12, Sips = 5;

    /// <summary>Money that is kept for the road.</summary>
    long Fare => 20 * Level + 50;

    double lastErrands;
    bool isInNeed;

    /// <summary>The town to go to now; none while there is nothing to do in one.</summary>
    int? NextTown()
    {
        var isThirsty = Count(item => IsRemedy(item) && KindOf(item).adjustHP > 0) < 2 && Character.Money > Fare;
        if (!isInNeed && !isThirsty && fighter.Now - lastErrands < ShortestTrip)
            return null;
        if (CanAdvance)
            return Town;
        var wish = Towns.SelectMany(Wishes).Where(offer => offer.kind.buyPrice + Fare <= Character.Money).OrderByDescending(offer => offer.kind.isWeapon).ThenByDescending(offer => Worth(offer.kind)).FirstOrDefault();
        return wish.keeper?.fieldNo ?? (isInNeed || isThirsty || fighter.Now - lastErrands > LongestTrip ? Towns.MinBy(town => town == Here.No ? 0 : 1) : null);
    }

    /// <summary>Has something made for itself, if all is there for it; the workshop may be anywhere.</summary>
    bool Craft()
    {
        var recipe = Recipes.FirstOrDefault(recipe => recipe.create_cost + Fare <= Character.Money && recipe.usedMaterials.All(material => Lacking(material) == 0));
        if (recipe is null || Workshops.FirstOrDefault(workshop => visited.Contains(workshop.fieldNo) && workshop.shopNos.Contains(recipe.shop_no)) is not { } keeper || !Visit(keeper.npcNo))
            return false;
        var uids = recipe.usedMaterials.SelectMany(material => Bag.Where(item => item.No == material.item_no)).Select(item => item.Uid).ToArray();
        // What becomes part of the new thing cannot be worn meanwhile.
        foreach (var worn in Worn.Where(item => uids.Contains(item.Uid)).ToArray())
            fighter.Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(worn.Uid, 0));
        if (fighter.Peer.Ask<CreationResponsePacket>(new CreatinRequest(recipe.recipe_no, uids, CreatinRequest.CreationMode.Npc, null, false, null)).result is not GAMEAPIRESULT_OK and var refusal)
            throw new InvalidOperationException($"{keeper.name} does not make {recipe.recipe_name}: {refusal}.");
        Dress();
        return true;
    }

    int Lacking(ClientRecipesElement.CreateMaterialInfo material) =>
        Math.Max(material.need_count + Price(NextJob).GetValueOrDefault(material.item_no) - Count(item => item.No == material.item_no), 0);

    /// <summary>Where to find what is still missing for something that a workshop makes.</summary>
    FieldMonsterElement? ForWorkshop => Recipes.SelectMany(recipe => recipe.usedMaterials).Where(material => Lacking(material) > 0).Select(material => Source(material.item_no)).FirstOrDefault(source => source is not null);

    IEnumerable<NPCElement> Workshops => Tables.fieldData.values.SelectMany(place => Tables.npcData.FindAll(place.field_no)).Where(keeper => keeper.npcType == NPCType.Production);

    IEnumerable<int> Towns => visited.Where(no => Tables.fieldData.Find(no)!.field_type == FieldType.Lobby).Reverse();

    void RunErrands(int town)
    {
        if (!GoTo(town))
            return;
        foreach (var deed in Character.Unclaimed.ToArray())
            fighter.Peer.Ask<AchieveGainResponsePacket>(new AchieveGainRequest(deed));
        Advance();
        foreach (var keeper in Keepers(town).Where(keeper => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Any()))
        {
            if (!GoTo(keeper.position, 3))
                return;
            Rest(Browsing);
            Sell();
            while (Wishes(town).Where(offer => offer.keeper == keeper && offer.kind.buyPrice + Fare <= Character.Money).OrderByDescending(offer => Worth(offer.kind)).FirstOrDefault() is { kind: { } wish })
                Buy(wish, 1);
            foreach (var material in Recipes.SelectMany(recipe => recipe.usedMaterials).Where(material => Lacking(material) > 0 && keeper.shopNos.SelectMany(Tables.shopItemData.Find).Contains(material.item_no)).ToArray())
            {
                if (Tables.itemData.Find(material.item_no)! is var kind && kind.buyPrice * Lacking(material) is > 0 and var price && price + Fare <= Character.Money)
                    Buy(kind, Lacking(material));
            }
            Feed(keeper);
            Stock(keeper, kind => kind.adjustHP, Cups);
            Stock(keeper, kind => kind.adjustHP > 0 ? 0 : kind.adjustSP, Sips);
        }
        (lastErrands, isInNeed) = (fighter.Now, false);
    }

    IEnumerable<NPCElement> Keepers(int field) => Tables.npcData.FindAll(field).Where(keeper => keeper.npcType is NPCType.Shop or NPCType.WeaponShop or NPCType.ArmorShop);

    IEnumerable<(NPCElement keeper, ItemElement kind)> Wishes(int town) => Keepers(town)
        .SelectMany(keeper => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => (keeper, kind: Tables.itemData.Find(no)!)))
        .Where(offer => Fits(offer.kind) && Worth(offer.kind) > 1.05 * WorthInPlaceOf(offer.kind));

    void Buy(ItemElement kind, int count)
    {
        if (fighter.Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(kind.itemNo, count)).result != GAMEAPIRESULT_OK)
            throw new InvalidOperationException($"Nobody sells {kind.jpName} here.");
        Dress();
    }

    void Stock(NPCElement keeper, Func<ItemElement, int> worth, int wanted)
    {
        var (missing, best) = (wanted - Count(item => IsRemedy(item) && worth(KindOf(item)) > 0),
            keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!).Where(kind => kind.itemsubKind == NewItemSubKind.RECOVERY && worth(kind) > 0 && kind.buyPrice * 5 < Character.Money).MaxBy(worth));
        if (missing > 0 && best is not null)
            Buy(best, (int)Math.Min(missing, Character.Money / 2 / best.buyPrice));
    }

    void Sell()
    {
        foreach (var item in Bag.Where(item => KindOf(item).isSale == 1 && !Player.Bag.IsWorn(item)))
        {
            var kind = KindOf(item);
            var spare = kind.itemKind == NewItemKind.COLLECTION && kind.upgExp == 0 ? item.Count - Needed(item.No)
                : (kind.isWeapon || kind.isArmor) && !(Fits(kind) && Worth(kind) > WorthInPlaceOf(kind)) ? item.Count : 0;
            if (spare > 0)
                fighter.Peer.Ask<SelResponsePacket>(new SelRequestPacket(item.Uid, spare));
        }
    }

    /// <summary>How many of a thing somebody may still want: whoever gave a quest, the next job, or a workshop.</summary>
    int Needed(int item) => Math.Max(Tables.questData.FindAll(quest => !IsDone(quest.questId) && quest.showLvRange.minValue <= Level + 2).SelectMany(quest => quest.targetItems).Where(target => target.itemNo == item).Sum(target => target.count),
        Price(NextJob).GetValueOrDefault(item)) + Recipes.SelectMany(recipe => recipe.usedMaterials).Where(material => material.item_no == item).Select(material => material.need_count).DefaultIfEmpty(0).Max();

    /// <summary>Works into what it wears whatever serves for that, and buys some more.</summary>
    void Feed(NPCElement keeper)
    {
        foreach (var item in Worn.Where(item => KindOf(item) is { upgMaxLv: > 1 } kind && item.Level < kind.upgMaxLv).OrderByDescending(item => KindOf(item).isWeapon).ToArray())
        {
            var threads = keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!).Where(kind => kind.itemsubKind == NewItemSubKind.ENHANCE_STONE && kind.buyPrice * 12 < Character.Money).MaxBy(kind => kind.buyPrice);
            if (threads is not null && !Bag.Exists(own => KindOf(own).itemsubKind == NewItemSubKind.ENHANCE_STONE))
                Buy(threads, 4);
            var costs = Bag.Where(own => KindOf(own).itemsubKind == NewItemSubKind.ENHANCE_STONE).Select(own => new AmountStackInfo(own.Uid, own.Count)).ToArray();
            var before = item.Level;
            if (costs.Length > 0)
                fighter.Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(item.Uid, costs));
            if (item.Level > before && item.Level == KindOf(item).upgMaxLv)
                Note(Kind.Thing, $"{KindOf(item).jpName} at its best");
        }
    }

    // --- Equipment ---

    IEnumerable<Item> Worn => Character.Worn.Values.Select(uid => running.Server.Items.Find(Character, uid)).OfType<Item>();

    /// <summary>Puts on whatever it has that is better.</summary>
    void Dress()
    {
        foreach (var item in Bag.Where(item => !Player.Bag.IsWorn(item) && Fits(KindOf(item))).OrderByDescending(item => Worth(KindOf(item))))
        {
            var kind = KindOf(item);
            if (Worth(kind) <= WorthInPlaceOf(kind)
                || fighter.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(item.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult != PacketResult.PACKET_RES_OK)
                continue;
            if (kind.isWeapon)
                fighter.Arms = kind.itemsubKind == calling.Weapon ? calling.Arms : Fighter.Sword;
            Note(Kind.Thing, kind.jpName);
            Exercise();
        }
    }

    bool Fits(ItemElement kind) => (kind.isWeapon || kind.isArmor) && kind.equipLv <= Level && Worth(kind) > 0 && Equipping.IsFor(Character.Job, kind, running.Server);

    double WorthInPlaceOf(ItemElement kind) => Worn.Where(worn => KindOf(worn) is var other && other.itemKind == kind.itemKind && (kind.isWeapon || other.itemsubKind == kind.itemsubKind)).Select(worn => Worth(KindOf(worn))).DefaultIfEmpty(0).Max();

    // At its best, for it can be brought there. A weapon of another kind is of no use to somebody who has one of his own.
    double Worth(ItemElement kind)
    {
        CommonUtil.CalcWeaponParam(kind, kind.upgMaxLv, out _, out var attack, out _, out var magic);
        CommonUtil.CalcClothParamToMob(kind, kind.upgMaxLv, out var defence, out var magicDefence);
        return kind.isWeapon ? kind.itemsubKind == calling.Weapon ? 100 + Math.Max(attack, magic) : kind.itemsubKind == NewItemSubKind.SWORD ? 1 : 0
            : 10 * (defence + magicDefence) + kind.adjustHP + (kind.isMountKeyItem ? 1 : 0);
    }

    /// <summary>What workshops make for somebody like it that is better than what it wears.</summary>
    IEnumerable<ClientRecipesElement> Recipes => Tables.clientRecipesData.values.Where(recipe => recipe.recipeType == ClientRecipesElement.RecipeType.Npc && !recipe.taking && recipe.releas_level_min <= Level
        && Workshops.Any(workshop => visited.Contains(workshop.fieldNo) && workshop.shopNos.Contains(recipe.shop_no))
        && Tables.itemData.Find(recipe.createProductInfos[0].item_no) is { } kind && Fits(kind) && Worth(kind) > 1.05 * WorthInPlaceOf(kind));

    // --- Jobs and skills ---

    int NextJob => Array.IndexOf(calling.Jobs, Character.Job) + 1 is var next && next < calling.Jobs.Length ? calling.Jobs[next] : 0;

    Dictionary<int, int> Price(int job) => Tables.secondFeatureSettingData.Find(job)?.unlockItemDict ?? [];

    bool IsGrown => NextJob > 0 && Level >= (Tables.secondFeatureSettingData.Find(NextJob)?.unlockLevel ?? Tables.constData.firstJobChangeLevel)
        && (Tables.secondFeatureSettingData.Find(NextJob)?.needMasterJobIDList ?? []).TrueForAll(job => running.Server.Skills.IsComplete(Character, job));

    bool CanAdvance => IsGrown && Price(NextJob).All(Has);

    bool Has(KeyValuePair<int, int> part) => Count(item => item.No == part.Key) >= part.Value;

    /// <summary>Where to find what the next job still wants.</summary>
    FieldMonsterElement? Missing => IsGrown ? Price(NextJob).Where(part => !Has(part)).Select(part => Source(part.Key)).FirstOrDefault(source => source is not null) : null;

    void Advance()
    {
        if (!CanAdvance || Tables.npcData.FindAll(Here.No).Find(keeper => keeper.npcType == NPCType.JobChange) is not { } master || !Visit(master.npcNo))
            return;
        var job = NextJob;
        if (Tables.secondFeatureSettingData.Find(job) is not null && fighter.Peer.Ask("LiberationJob", job) is not Fine and var refusal)
            throw new InvalidOperationException($"Job {job} stays closed: {refusal}.");
        fighter.Peer.Ask<JobChangeRespons>(new JobChangeRequest(job));
        Note(Kind.Power, Tables.jobData.FindByJobID(job)!.name);
        Exercise();
        Dress();
    }

    void Learn()
    {
        foreach (var skill in Tables.jobData.FindSkillJobs(Character.Job).SelectMany(job => running.Server.Skills.LevelsOf(job.id)).Select(no => Tables.skillItemData.Find(no)!)
            .Where(skill => skill.limitLv <= Level && skill.costPoint <= Character.JobExp && !Character.Skills.Contains(skill.skill_item_no)).OrderBy(skill => (skill.limitLv, skill.costPoint)).ToArray())
        {
            if (fighter.Peer.Ask<LerningSkillLernResponsePacket>(new LerningSkillLernRequest(skill.skill_item_no)).result != GAMEAPIRESULT_OK)
                continue;
            Note(Kind.Power, skill.fullName);
            Exercise();
        }
    }

    /// <summary>Finds out how hard it strikes now.</summary>
    void Exercise() => attacks = Attack.Of(running.Server, Character).FindAll(attack => running.Server.Skills.CanUse(Player, attack.Facts.No));
}
