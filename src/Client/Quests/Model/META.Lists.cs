using static StringTable.TableData;

namespace GELM.Quest;

// Creates the lists that the quest window shows.
public static partial class META
{
    /// <summary>
    /// Sorts the quests that an NPC's quest window may show into groups. Returns the groups, and a list of all these quests.
    /// </summary>
    public static (List<QuestGroup> tree, List<QuestInfo> shown) Convert(NPCElement? npc, IEnumerable<QuestInfo> quests)
    {
        var tree = new List<QuestGroup> { new(acceptGroupKey, []), new(reportedGroupKey, []) };
        var shown = new List<QuestInfo>();
        if (npc is not null)
            tree.Add(new(nonAcceptGroupKey, []));
        var constants = GlobalResources.instance.constData;
        var now = Now;
        var jobNo = JobNo;

        foreach (var quest in quests)
        {
            var condition = CheckShowCondition(quest, npc, jobNo, now);
            // If the window was opened from the menu, it shows the accepted quests of all NPCs.
            if (npc is null && quest.acceptStatus != AcceptStatus.NoAccept)
                condition &= ~QuestCondition.NotMachShopNo;
            if (condition == QuestCondition.None)
            {
                if (quest.isFavorite)
                    Add(tree, favoriteGroupKey, quest);
                if (GroupOf(quest) is { } group)
                    Add(tree, group, quest);
                shown.Add(quest);
            }
            if (constants.enableDirectQuestGroup && !quest.isClear && condition is QuestCondition.None or QuestCondition.NotMachShopNo && quest.canDirectClear)
                Add(tree, directClearGroupKey, quest);
        }

        if (npc is not null && !constants.enableAchieveFavorite)
            tree.RemoveAll(group => CheckFavoriteGroup(group.key));
        if (GlobalResources.instance.guideLineGroupData.elements.Length > 1)
            tree.Add(new(guideLineGroupKey, []));
        return (Sort(tree), shown);
    }

    /// <summary>Rooms for the quests that an NPC's quest window may show. The player's own room comes first.</summary>
    public static List<QuestRoomInfo> Convert(IEnumerable<PvpRoomDetailInfo> rooms, IReadOnlyCollection<QuestInfo> quests, NPCElement? npc)
    {
        var result = new List<QuestRoomInfo>();
        if (npc is null)
            return result;
        foreach (var room in rooms)
        {
            if (room.waitTime_sec >= 1 && quests.FirstOrDefault(quest => quest.element.questId == room.any_master_id) is { } quest
                && CheckShowCondition(quest, npc) == QuestCondition.None)
                result.Add(new(quest, room));
        }
        return [.. result.OrderByDescending(room => room.roomDetailInfo.createPlayerNo == PlayerController.inst.playerNo)];
    }

    /// <summary>Returns the NPC to whom a quest must be reported.</summary>
    public static NPCElement? FindListener(QuestElement quest) => GlobalResources.instance.npcData.FindListener(quest.shopNo, quest.acceptNpc);

    // If two NPCs share a quest, one of them gives it and the other one only receives the report.
    static bool IsAskedByAnother(QuestElement quest, NPCElement? npc) => npc is not null && quest.acceptNpc != npc.npcNo
        && GlobalResources.instance.npcData.Find(quest.acceptNpc)?.ContainShopNo(quest.shopNo) == true;

    /// <summary>
    /// Whether a quest is fulfilled and can be reported to this NPC. Returns false for quests that the player could not even accept yet.
    /// </summary>
    public static bool CanReport(QuestInfo quest, NPCElement? npc) =>
        quest.isWaitReport && npc?.ContainShopNo(quest.element.shopNo) == true && (FindListener(quest.element) is not { } listener || listener.npcNo == npc.npcNo)
        && (quest.acceptStatus != AcceptStatus.NoAccept || CheckCanAcceptCondition(quest, npc) == QuestCondition.None);

    /// <summary>
    /// Returns the fulfilled quest that can be reported to an NPC. If there are several, it is the first one in the NPC's quest window.
    /// Null if there is none. Quests that were not accepted do not count, even if the player already has the items.
    /// </summary>
    public static QuestElement? FindNewsFor(NPCElement npc) => !questData.questInfoList.Exists(quest => IsNewsFor(npc, quest)) ? null
        : Convert(npc, questData.questInfoList).tree.SelectMany(group => group.quests).FirstOrDefault(quest => IsNewsFor(npc, quest))?.element;

    public static bool IsNewsFor(NPCElement? npc, QuestInfo quest) => quest.acceptStatus == AcceptStatus.Accept && CanReport(quest, npc);

    /// <summary>Text with which an NPC thanks the player for a fulfilled quest; null if there is none.</summary>
    public static string? FindThanks(NPCElement? npc, QuestElement quest) =>
        npc is { npcType: NPCType.Quest, textType: NPCElement.NpcTextType.Normal }
        && GlobalResources.instance.npcTextData.GetThanks(npc.npcNo, quest.questId) is { Length: > 0 } thanks ? thanks : null;

    /// <summary>Whether an NPC has a new quest for the player, or is waiting for the report of a fulfilled one.</summary>
    public static bool HasNewsFrom(NPCElement npc)
    {
        var jobNo = JobNo;
        var now = Now;
        foreach (var quest in questData.questInfoList)
        {
            if (CanReport(quest, npc) || quest.element.showNoAcceptList && CheckCanAcceptCondition(quest, npc, jobNo, now) == QuestCondition.None)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Determines which quests of a category the player can complete with an item: all that have no fixed order, and the next one of those
    /// that have.
    /// </summary>
    public static void ReCalcNextClearOrder(IReadOnlyCollection<QuestInfo> category)
    {
        var next = category.Where(quest => !quest.isClear && quest.element.directClearOrder >= 1)
            .Select(quest => quest.element.directClearOrder).DefaultIfEmpty(int.MaxValue).Min();
        foreach (var quest in category)
            quest.isValidClearOrder = quest.isClear || quest.element.directClearOrder < 1 || quest.element.directClearOrder == next;
    }

    /// <summary>Finds the position of a quest in the list. All three indices are -1 if it is not in the list.</summary>
    public static (int group, int category, int quest) SearchTargetQuestIndex(IReadOnlyList<QuestGroup> tree, QuestElement target)
    {
        for (var group = 0; group < tree.Count; group++)
        {
            var categories = tree[group].categories;
            for (var category = 0; category < categories.Count; category++)
            {
                var quest = categories[category].quests.FindIndex(quest => quest.element.questId == target.questId);
                if (quest >= 0)
                    return (group, category, quest);
            }
        }
        return (-1, -1, -1);
    }

    /// <summary>Counts the completed quests by type. The total is stored under `None`.</summary>
    public static Dictionary<QuestElement.TotallyType, QuestRateInfo> QuestTotallyData(IEnumerable<QuestInfo> quests)
    {
        var rates = new Dictionary<QuestElement.TotallyType, QuestRateInfo>();
        foreach (var quest in quests)
        {
            foreach (var type in new[] { QuestElement.TotallyType.None, quest.element.questTotallyType }.Distinct())
            {
                if (!rates.TryGetValue(type, out var rate))
                {
                    rate = new();
                    rates[type] = rate;
                }
                rate.totalNum++;
                rate.clearedNum += quest.isClear ? 1 : 0;
            }
        }
        return rates;
    }

    public static string QuestTotallyDataToDesc(Dictionary<QuestElement.TotallyType, QuestRateInfo> rates, QuestElement.TotallyType type)
    {
        if (type == QuestElement.TotallyType.None || rates.GetValueOrDefault(type) is not { totalNum: > 0 } rate)
            return "";
        var label = type switch
        {
            QuestElement.TotallyType.Event => IntegrateQuestTotallyLabelEvent,
            QuestElement.TotallyType.Daily => IntegrateQuestTotallyLabelDeily,
            _ => IntegrateQuestTotallyLabelNormal,
        };
        return $"{StringTable.GetStringTable(label)}\n{rate.clearedNum}/{rate.totalNum}";
    }

    static GroupKey? GroupOf(QuestInfo quest) => quest.acceptStatus switch
    {
        AcceptStatus.Accept => acceptGroupKey,
        AcceptStatus.Reported => reportedGroupKey,
        _ when !quest.element.showNoAcceptList => null,
        _ => quest.element.groupName.Length > 0 ? new(quest.element.groupNo, quest.element.groupName) : nonAcceptGroupKey,
    };

    static void Add(List<QuestGroup> tree, GroupKey groupKey, QuestInfo quest)
    {
        var group = tree.Find(group => group.key == groupKey);
        if (group is null)
        {
            group = new(groupKey, []);
            tree.Add(group);
        }
        var key = new GroupKey(quest.element.categoryNo, quest.element.categoryName);
        var category = group.categories.Find(category => category.key == key);
        if (category is null)
        {
            category = new(key, []);
            group.categories.Add(category);
        }
        category.quests.Add(quest);
    }

    static List<QuestGroup> Sort(List<QuestGroup> tree)
    {
        foreach (var group in tree)
        {
            foreach (var category in group.categories)
            {
                category.quests.Sort((a, b) => b.element.sortPriority.CompareTo(a.element.sortPriority));
                ReCalcNextClearOrder(category.quests);
            }
            group.categories.Sort((a, b) => b.quests[0].element.sortPriority.CompareTo(a.quests[0].element.sortPriority));
        }
        // Groups from the table come last. Among them, groups with unfinished quests come first.
        return [.. tree.OrderByDescending(group => GroupSortPriority(group.key))
            .ThenByDescending(group => group.quests.Any(quest => !quest.isClear))
            .ThenByDescending(group => group.quests.Select(quest => quest.element.sortPriority).FirstOrDefault())];
    }
}
