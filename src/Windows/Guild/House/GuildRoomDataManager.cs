/*
 * Holds the last known state of a guild's hall and turns each server reply into it. Each Update
 * method, like GetFacilityFrameInfo, returns a handle for one request, whose callback overwrites
 * the matching properties; Refresh waits for all of them in turn. Until a reply arrives, the
 * properties keep their earlier or empty values. Ordering furniture has a fixed sequence:
 * SelectSituationLockStart reserves a workbench, CreateStart uses it, and
 * SelectSituationReleaseStart gives it back. Renting land and travelling to it need selectFacility
 * to be set first.
 */
using System.Collections;
using GuildRoom;
using static GuildRoomHouseSloteState;
using static InventoryListResponsePacket;
using static ServerApiResult;

/// <summary>Data shared by the windows of a guild's hall, and their requests to the server.</summary>
public sealed class GuildRoomDataManager
{
    readonly List<ProductionSituation> benches = [];
    /// <summary>
    /// Null when the last reply had no locked workbench that can be opened. It is kept apart from
    /// benches so that situations can add it for master and deputies alone.
    /// </summary>
    ProductionSituation? nextBench;
    FacilityRentalInfo[] places = [];
    FacilityRentalInfo? nextPlace;

    /// <summary>Highest number of pieces of furniture that the guild can have, placed and stored together.</summary>
    public int garageFurnitureMax { get; private set; } = GlobalResources.instance.constData.furnitureGarageMax;
    /// <summary>
    /// Stored pieces reduced to two numbers: id is the kind of item, uid the single piece.
    /// </summary>
    public Furniture[] garageFurnitures { get; private set; } = [];
    public GuildRoomLayoutInfo[] placedFurnitures { get; private set; } = [];

    /// <summary>Whether the player is master or deputy.</summary>
    public bool isAuthority { get; private set; }

    /// <summary>Number of guild points that the guild has.</summary>
    public long gp { get; set; }
    /// <summary>
    /// Written together with housingStatus in UpdateHousingStatus, so the two describe the same
    /// level.
    /// </summary>
    public int exp { get; private set; }
    public GuildRoomHouseLevelUpElement housingStatus { get; private set; } = new();
    public int materialStoneAmount { get; private set; }
    public int materialWoodAmount { get; private set; }

    /// <summary>Workbenches of the guild. For members who may buy another one, a locked workbench is added at the end.</summary>
    public IReadOnlyList<ProductionSituation> situations => isAuthority && nextBench is not null ? [.. benches, nextBench] : benches;

    /// <summary>Workbench that is reserved for the player while choosing a recipe.</summary>
    public ProductionSituation? selectedSituation { get; private set; }

    public Bag[] itemBags { get; private set; } = [];
    public Bag[] itemGarages { get; private set; } = [];
    public List<FurnitureCategoryInfo> creatableCategories { get; } = [];

    /// <summary>Sites on which the guild can rent land. Members who may buy another site also see that one, at the end.</summary>
    public IReadOnlyList<FacilityRentalInfo> facilityInfos => isAuthority && nextPlace is not null ? [.. places, nextPlace] : places;

    /// <summary>Site for rented land that the player has chosen.</summary>
    public FacilityRentalInfo? selectFacility { get; set; }

    /// <summary>Loads all data from the server.</summary>
    public IEnumerator Refresh()
    {
        // Ask goes in as one routine, so a single WhileConnecting spans the whole series of
        // requests.
        yield return CommonUtilBase.WhileConnecting(Ask());

        IEnumerator Ask()
        {
            // All handles are created before the first wait, and the loop ends only when the last
            // one is done. Callers can therefore read any property after Refresh, provided that
            // the requests succeeded.
            TaskHandle[] questions =
            [
                UpdateBagItems(), UpdateGarageItems(), UpdateFurnitureGarage(), UpdatePlacedFurniture(), UpdateGuildInfo(),
                UpdateHousingStatus(), UpdateMaterial(), UpdateProductionSituation(), UpdateCategories(), GetFacilityFrameInfo(),
            ];
            foreach (var question in questions)
                yield return question;
        }
    }

    public TaskHandle UpdateBagItems() => CommonApi.GetInventoryItemListStart(reply => itemBags = reply.inBag!);
    public TaskHandle UpdateGarageItems() => CommonApi.ListupGarageStart((items, _) => itemGarages = items);

    public TaskHandle UpdateFurnitureGarage() => CommonApi.GuildRoomHouseGarageGet(reply =>
    {
        // Replaces the default from the constants with the capacity that the server reports for
        // this guild.
        garageFurnitureMax = reply.capacity;
        garageFurnitures = [.. reply.dataS!.Select(item => new Furniture { id = item.itemNo, uid = item.itemUniqueNo })];
    });

    public TaskHandle UpdatePlacedFurniture() => CommonApi.GuildRoomHouseLayoutGet(reply => placedFurnitures = reply.info!);

    public TaskHandle UpdateGuildInfo() => CommonApi.GetGuildInfoStart((info, members) =>
    {
        var guild = new GuildDataController();
        guild.Take(info, members);
        gp = info.deliveryPoint;
        // Stays false until this reply arrives, so situations and facilityInfos leave out their
        // extra last entry before then.
        isAuthority = guild.IsLeading;
    }, guild_no: 0, include_member: true);

    public TaskHandle UpdateHousingStatus() => CommonApi.GuildRoomHouseLevelGet(reply =>
    {
        // A level without a row in the table still keeps its number: for level 99 without a row,
        // exp becomes 0 and housingStatus is a new element with only level 99 filled in.
        var row = GlobalResources.instance.guildRoomHouseLevelUpData.FindInLevel(reply.level);
        (exp, housingStatus) = row is null ? (0, new() { level = reply.level }) : (reply.exp, row);
    });

    public TaskHandle UpdateMaterial() => CommonApi.GuildRoomMaterialInfoGet(stock =>
    {
        var constants = GlobalResources.instance.constData;
        // Stone and wood are recognised by the item ids in the constants, not by their position in
        // the reply.
        materialStoneAmount = Array.Find(stock, part => part.item_id == constants.stoneItemId).item_count;
        materialWoodAmount = Array.Find(stock, part => part.item_id == constants.woodItemId).item_count;
    });

    public TaskHandle UpdateProductionSituation() => CommonApi.GuildRoomHouseSlotInfoGet(slots =>
    {
        // The list is refilled in place, and situations hands out this same list when it adds no
        // locked workbench. A loop over situations must not run across an update, because changing
        // a list breaks its enumeration.
        benches.Clear();
        benches.AddRange(slots.Where(slot => slot.state is HOUSNG_SLOT_STATE_EMPTY or HOUSNG_SLOT_STATE_USE).Select(slot => Describe(slot, isOpen: true)));
        // Takes the first matching slot in the order of the reply, even if several could be
        // opened.
        nextBench = slots.Where(slot => slot.state == HOUSNG_SLOT_STATE_LOCK_ENABLE_OPEN).Select(slot => Describe(slot, isOpen: false)).FirstOrDefault();
    });

    public TaskHandle UpdateCategories() => CommonApi.GuildRoomHouseCreateCategoryGet(reply =>
    {
        // Two clocks are needed: the dates in the table are compared with server time, but
        // finish_time is given in the device's time.
        var now = Clock.LocalTime.UtcDateTime;
        var serverNow = SceneManager.serverTimeManager.EmulationTime;
        creatableCategories.Clear();
        foreach (var category in reply.category_list!.Reverse())
        {
            // Unknown categories are skipped. The start date is inclusive and the end date
            // exclusive. The negated comparisons let a null date pass, because comparing with null
            // gives false.
            if (GlobalResources.instance.guildRoomHouseCategoryData.Find(category) is { } row && !(row.start_date > serverNow) && !(row.end_date <= serverNow))
            {
                // Carries the remaining time over to the local clock. With an end at 12:00, server
                // time 11:30 and local time 11:40, the result is 12:10. An end at or beyond
                // UnlimitEndDate gives null, meaning no countdown.
                DateTime? finish = row.end_date is { } end && end < DataAbstract.UnlimitEndDate ? now + (end - serverNow) : null;
                creatableCategories.Add(new() { element = row, finish_time = finish });
            }
        }
    });

    public TaskHandle GetFacilityFrameInfo() => CommonApi.GuildRoomRentalInfoGet(reply =>
    {
        // Sites that the guild already has; rest_time is a span as of this reply and does not
        // count down by itself.
        places = [.. reply.info!.Select(place => new FacilityRentalInfo
        {
            facility = new() { id = place.facility_type, exp = place.exp },
            frame_index = place.index,
            rest_time = TimeSpan.FromSeconds(place.left_time),
            is_open = true,
        })];
        nextPlace = reply.enable_open_section_id!.Select(next => new FacilityRentalInfo { frame_index = next }).FirstOrDefault();
    });

    /// <summary>
    /// Reserves a workbench until <see cref="SelectSituationReleaseStart"/> is called. The callback receives false if another member has
    /// already reserved it.
    /// </summary>
    public TaskHandle SelectSituationLockStart(Action<bool> callback, ProductionSituation slot) => CommonApi.GuildRoomHouseSlotLock(result =>
    {
        // Set before the callback runs, so that the callback can already work with the reserved
        // workbench. A refusal leaves the earlier selection as it was.
        if (result == GAMEAPIRESULT_OK)
            selectedSituation = slot;
        callback(result == GAMEAPIRESULT_OK);
    }, slot.frame_index, lock_start: true);

    public IEnumerator SelectSituationReleaseStart()
    {
        if (selectedSituation is not { } slot)
            yield break;
        // Cleared before the request is sent, so a second call finds nothing to release and ends
        // at once. The recipe window relies on this, since it releases both after an order and
        // when it ends.
        selectedSituation = null;
        yield return CommonApi.GuildRoomHouseSlotLock(_ => { }, slot.frame_index, lock_start: false);
    }

    /// <summary>Orders a piece of furniture on the reserved workbench.</summary>
    public TaskHandle CreateStart(Action<ServerApiResult> callback, GuildRoomHouseCategoryElement category, int points) => CommonApi.GuildRoomHouseCreate(callback,
        selectedSituation!.frame_index, category.category, points, category.key_item_id, category.key_item_id > 0
            && Array.Exists(itemBags, item => item.itemNo == category.key_item_id && !item.locked));

    /// <summary>
    /// Gives 0 for a slot without a row in the table, so 0 does not prove that the slot is free of
    /// charge.
    /// </summary>
    public int GetCreateFrameOpenGP(int slot) => GlobalResources.instance.guildRoomHouseSlotData.Find(slot)?.guild_point ?? 0;
    public TaskHandle CreateFrameOpenStart(Action<ServerApiResult> callback, int slot) => CommonApi.GuildRoomHouseSlotOpen(callback, slot);

    public int GetFacilityFrameOpenGP(int place) => GlobalResources.instance.guildRoomRentalSectionData.Find(place)?.guild_point ?? 0;
    public TaskHandle FacilityFrameOpenStart(Action<ServerApiResult> callback, int place) => CommonApi.GuildRoomRentalSectionOpen(callback, place);

    /// <summary>Stacks of an item that the player has not locked, those in the bag first.</summary>
    public IEnumerable<Bag> PilesOf(int itemNo) => itemBags.Concat(itemGarages).Where(item => item.itemNo == itemNo && !item.locked);

    /// <summary>
    /// Counts pieces, not stacks: locked stacks of 2 and 5 give 7. Together with PilesOf it tells a
    /// missing item from one that is merely locked.
    /// </summary>
    public int LockedCount(int itemNo) => itemBags.Concat(itemGarages).Where(item => item.itemNo == itemNo && item.locked).Sum(item => item.itemCount);

    /// <summary>
    /// The reply has two parallel arrays, paired by position: types 3 and 5 with exps 0 and 40 give
    /// land 3 with 0 and land 5 with 40. Zip drops any surplus in the longer one.
    /// </summary>
    public TaskHandle GetCanRentalFacilityStart(Action<Facility[]> callback) =>
        CommonApi.GuildRoomFacilityEnableRental((types, exps) => callback([.. types.Zip(exps, (type, exp) => new Facility { id = type, exp = exp })]));

    /// <summary>
    /// Needs selectFacility; its is_empty flag goes to the server along with the land and the days.
    /// </summary>
    public TaskHandle RentalFacilityStart(Action<ServerApiResult> callback, Facility facility, int days) =>
        CommonApi.GuildRoomFacilityRental(callback, selectFacility!.frame_index, facility.id, days, selectFacility.is_empty);

    /// <summary>Takes the player to the land rented at the chosen site.</summary>
    public TaskHandle GoFacilityStart(Action<ServerApiResult> callback) => CommonApi.GuildRoomFacilityEntry((result, room, plots, sections) =>
    {
        // On success the player enters the map before the farm controller gets its data, and the
        // callback comes last. On failure only the callback runs.
        if (result == GAMEAPIRESULT_OK)
        {
            CommonApi.PvpEnterMap(room);
            GuildRoomFarmController.Create().SetInfo(selectFacility!.facility.id, room, plots, sections);
        }
        callback(result);
    }, selectFacility!.frame_index);

    /// <summary>
    /// Turns the seconds left into a moment on the local clock: 90 seconds at 10:00:00 give
    /// 10:01:30. The value is fixed at the time of the reply, so it needs no further counting.
    /// </summary>
    static ProductionSituation Describe(GuildRoomHouseSlotInfo slot, bool isOpen) =>
        new() { frame_index = slot.slot_index, recipe_id = slot.recipe_no, finish_time = Clock.LocalTime.UtcDateTime.AddSeconds(slot.left_time), is_open = isOpen };
}
