using System.Collections;
using static InventoryListResponsePacket;
using static LearnSkillDatas;
using static SkillTreeCorrelationDiagram;

/// <summary>Skill tree of a job, with the skills that the player's character has learned and planned.</summary>
public sealed class SkillTreeData(int jobNo, LearnSkillDatas learnSkillDatas, bool isPreviewMode)
{
    readonly SkillTreeNodeMasterData skillTreeNodeMasterData = new(jobNo);

    public bool isPreviewMode { get; } = isPreviewMode;

    /// <summary>Layers of each category, from left to right.</summary>
    public SortedDictionary<int, List<List<SkillTreeNodeContents>>> treeContentsListDic { get; private set; } = [];
    public SkillTreeCorrelationDiagram diagram { get; private set; } = new();
    public SkillTreeRegistData registData { get; } = new(jobNo);

    static PlayerStatus playerStatus => PlayerController.inst.playerStatus;

    public SkillTreeNodeContents this[Key key] => treeContentsListDic[key.category][key.layer][key.arrayIndex];

    public IEnumerable<Key> keys =>
        treeContentsListDic.SelectMany(category => category.Value.SelectMany((layer, i) => layer.Select((_, j) => new Key(category.Key, i, j))));

    /// <summary>
    /// Fetches all data and starts a new plan. If any answer is missing, nothing changes, because a plan needs all of them.
    /// </summary>
    public IEnumerator UpdateTask(Action<bool> callBack)
    {
        ChrStatResponsePacket? status = null;
        Bag[]? bag = null, garage = null;
        var requests = new[]
        {
            CommonApi.GetCharaStatusStart(reply => status = reply),
            CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag),
            CommonApi.ListupGarageStart((items, _) => garage = items),
            NetManager.inst.StartTask(learnSkillDatas.Update(jobNo)),
        };
        foreach (var request in requests)
            yield return request;
        var isComplete = status is not null && bag is not null && garage is not null && learnSkillDatas.learnSkillsFromSlot is not null;
        if (isComplete)
        {
            playerStatus.SetStatus(status!);
            Init(bag!, garage!);
        }
        callBack(isComplete);
    }

    /// <summary>Whether a skill is really learned, not only planned.</summary>
    public bool IsLearned(SkillItemElement skill) => !isPreviewMode && learnSkillDatas.GetIsLearn(skill);

    public RefreshSkillData? GetRefreshSkillData(SkillItemElement skill) => learnSkillDatas.GetRefreshSkillData(skill.skill_item_no);

    /// <summary>Switches a passive skill on or off. The plan is kept.</summary>
    public IEnumerator SwitchTask(Action<ServerApiResult> callBack, SkillItemElement skill, bool isOn)
    {
        yield return CommonApi.LerningSkillUseStart(callBack, skill.skill_item_no, isOn);
        yield return learnSkillDatas.Update(jobNo);
    }

    /// <summary>Updates the node of a skill after a change of the plan.</summary>
    public void UpdateSkillTreeNodeContents(SkillItemElement skillItemElement, bool isLearn)
    {
        if (FindLevel1SkillItemElementKey(GlobalResources.instance.skillItemData.GetLevelOneSkill(skillItemElement)) is { } key)
            this[key].Set(isLearn ? skillItemElement : null, this[key].canLevelChange);
    }

    public void Init(Bag[] bag, Bag[] garage)
    {
        registData.Init(playerStatus, bag, garage, learnSkillDatas);
        treeContentsListDic = CreateContentsDictionary();
        diagram = CreateCorrelationDiagram();
    }

    SortedDictionary<int, List<List<SkillTreeNodeContents>>> CreateContentsDictionary()
    {
        var categories = new SortedDictionary<int, List<List<SkillTreeNodeContents>>>();
        var infos = registData.GetJobLearnInfoList();
        foreach (var (category, skills) in skillTreeNodeMasterData.categorySkillSeriesListDic)
            categories[category] = InLayers([.. skills.Select(series => CreateNode(series, infos)).OfType<SkillTreeNodeContents>()]);
        return categories;
    }

    // Skills that are not available yet have no node.
    static SkillTreeNodeContents? CreateNode(SkillItemElement[] series, List<LearnInfo> infos) =>
        infos.Find(info => series.Contains(info.element)) is { element: { } element } info
            ? new(info.isLearn ? element : null, !info.isScriptRegist, series)
            : null;

    /// <summary>Divides the nodes of a category into layers. Each node stands to the right of all that it requires.</summary>
    static List<List<SkillTreeNodeContents>> InLayers(List<SkillTreeNodeContents> nodes)
    {
        var layers = new List<List<SkillTreeNodeContents>>();
        var waiting = nodes;
        while (waiting.Count > 0)
        {
            var later = waiting.FindAll(node => !TryPlace(node));
            if (later.Count == waiting.Count)
            {
                // Adds the remaining nodes as a last layer. They require each other, so nobody can learn them, but they are shown.
                layers.Add(later);
                break;
            }
            waiting = later;
        }
        return layers;

        bool TryPlace(SkillTreeNodeContents node)
        {
            var before = Preconditions(node.level1Element).Where(no => nodes.Exists(other => other.level1Element.skill_item_no == no))
                .Select(no => layers.FindIndex(layer => layer.Exists(other => other.level1Element.skill_item_no == no))).ToArray();
            if (before.Contains(-1))
                return false;
            var target = before.DefaultIfEmpty(-1).Max() + 1;
            if (target == layers.Count)
                layers.Add([]);
            layers[target].Add(node);
            return true;
        }
    }

    SkillTreeCorrelationDiagram CreateCorrelationDiagram()
    {
        var found = new SkillTreeCorrelationDiagram();
        foreach (var skill in skillTreeNodeMasterData.orderList)
        {
            if (FindLevel1SkillItemElementKey(skill) is not { } key)
                continue;
            foreach (var no in Preconditions(skill).Where(no => !skill.precondition_skill_hideTreeLine[Array.IndexOf(skill.precondition_skill_item_no, no)]))
            {
                if (FindLevel1SkillItemElementKey(GlobalResources.instance.skillItemData.Find(no, skill.representLearnJobNo)) is { } before)
                    found.Join(before, key);
            }
        }
        return found;
    }

    Key? FindLevel1SkillItemElementKey(SkillItemElement? level1Element) =>
        keys.Cast<Key?>().FirstOrDefault(key => this[key!.Value].level1Element == level1Element);

    static IEnumerable<int> Preconditions(SkillItemElement skill) => skill.precondition_skill_item_no.Where(no => no > 0 && no != skill.skill_item_no);

    /// <summary>Nodes of a job in the order of the table, which determines the layout of the tree.</summary>
    sealed class SkillTreeNodeMasterData
    {
        public SkillTreeNodeMasterData(int jobNo)
        {
            var tables = GlobalResources.instance;
            foreach (var node in tables.skillTreeNodeList.Find(jobNo))
            {
                if (node.skillItem is not { } skill)
                    continue;
                orderList.Add(skill);
                if (!categorySkillSeriesListDic.TryGetValue(node.skillCategoryNo, out var category))
                {
                    category = [];
                    categorySkillSeriesListDic[node.skillCategoryNo] = category;
                }
                category.Add(tables.skillItemData.FindSkillSeriesItems(skill));
            }
        }

        public List<SkillItemElement> orderList { get; } = [];
        public SortedDictionary<int, List<SkillItemElement[]>> categorySkillSeriesListDic { get; } = [];
    }
}
