using System.Collections;
using static InventoryListResponsePacket;
using static LearnSkillDatas;
using static SkillTreeCorrelationDiagram;

/// <summary>The skill tree of a job, with what the own character has learned of it and what it plans.</summary>
public sealed class SkillTreeData(int jobNo, LearnSkillDatas learnSkillDatas, bool isPreviewMode)
{
    readonly SkillTreeNodeMasterData skillTreeNodeMasterData = new(jobNo);

    public bool isPreviewMode { get; } = isPreviewMode;

    /// <summary>For each category its layers, from the left to the right.</summary>
    public SortedDictionary<int, List<List<SkillTreeNodeContents>>> treeContentsListDic { get; private set; } = [];
    public SkillTreeCorrelationDiagram diagram { get; private set; } = new();
    public SkillTreeRegistData registData { get; } = new(jobNo);

    static PlayerStatus playerStatus => PlayerController.inst.playerStatus;

    public SkillTreeNodeContents this[Key key] => treeContentsListDic[key.category][key.layer][key.arrayIndex];

    public IEnumerable<Key> keys =>
        treeContentsListDic.SelectMany(category => category.Value.SelectMany((layer, i) => layer.Select((_, j) => new Key(category.Key, i, j))));

    /// <summary>Begins anew with what the server says. Without an answer to everything nothing changes, since a plan on nothing would be wrong.</summary>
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

    /// <summary>Whether a skill is learned in truth, and not only in the plan.</summary>
    public bool IsLearned(SkillItemElement skill) => !isPreviewMode && learnSkillDatas.GetIsLearn(skill);

    public RefreshSkillData? GetRefreshSkillData(SkillItemElement skill) => learnSkillDatas.GetRefreshSkillData(skill.skill_item_no);

    /// <summary>Lets a skill work by itself, or rest. The plan stays.</summary>
    public IEnumerator SwitchTask(Action<ServerApiResult> callBack, SkillItemElement skill, bool isOn)
    {
        yield return CommonApi.LerningSkillUseStart(callBack, skill.skill_item_no, isOn);
        yield return learnSkillDatas.Update(jobNo);
    }

    /// <summary>Shows a skill as the plan has it now.</summary>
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

    // What is not offered yet has no node.
    static SkillTreeNodeContents? CreateNode(SkillItemElement[] series, List<LearnInfo> infos) =>
        infos.Find(info => series.Contains(info.element)) is { element: { } element } info
            ? new(info.isLearn ? element : null, !info.isScriptRegist, series)
            : null;

    /// <summary>Each stands right of all of its category that it builds on.</summary>
    static List<List<SkillTreeNodeContents>> InLayers(List<SkillTreeNodeContents> nodes)
    {
        var layers = new List<List<SkillTreeNodeContents>>();
        var waiting = nodes;
        while (waiting.Count > 0)
        {
            var later = waiting.FindAll(node => !TryPlace(node));
            if (later.Count == waiting.Count)
            {
                // They need each other; nobody can learn them, but all are seen.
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

    /// <summary>The nodes of a job as they are stored: their order makes the picture.</summary>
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
