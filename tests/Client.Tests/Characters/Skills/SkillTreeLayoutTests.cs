/// <summary>
/// The skills of a tree are arranged in columns. Trees are written as nodes with an ID, a category after a slash and the nodes that they
/// require; lines to nodes in brackets are hidden.
/// </summary>
public sealed class SkillTreeLayoutTests : FieldTest
{
    const int Job = 10;

    static readonly GlobalResources Tables = GlobalResources.instance;

    // Each row holds a tree and its expected columns from left to right, each listed from top to bottom.
    [Theory]
    [InlineData("1, 2:1, 3:2", "1 | 2 | 3")]
    [InlineData("3:2, 2:1, 1", "1 | 2 | 3")]
    [InlineData("1, 2:1, 3:1, 4:3", "1 | 2 3 | . 4")]
    [InlineData("1, 2:1, 3:2, 4/2:1", "1 | 2 . | 3 . || . 4")]
    [InlineData("1, 2:1, 3:2, 4:1 (3)", "1 | 2 . | 3 . | . 4")]
    [InlineData("1, 2, 3:1 2", "1 2 | 3")]
    [InlineData("1, 2:1, 3:4, 4:3", "1 | 2 | ")]
    [InlineData("1, 2/2:1 3, 3/2:2", "1 || 2 3")]
    [InlineData("1, 2/2", "1 || ")]
    public void SkillTreeAlignsSkillsWithTheirRequirements(string tree, string layout)
    {
        var data = Read(tree);
        Assert.Equal(layout, string.Join(" || ", new SkillTreeLayout(data).layoutDic.Select(category => string.Join(" | ", category.Value.Select((layer, i) =>
            string.Join(' ', layer.Select(place => place < 0 ? "." : $"{data[new(category.Key, i, place)].level1Element.skill_item_no}")))))));
    }

    // Every skill has a position in the tree. A skill without one could never be learned.
    [Fact]
    public void EverySkillHasPositionInSkillTree()
    {
        WindowPreview.LoadTables(BuiltContent.Folder);
        var jobs = Tables.jobData.FindAll(job => job.isSkillTree);
        Assert.NotEmpty(jobs);
        Assert.All(jobs, job =>
        {
            var data = Create(job.id, Tables.skillTreeNodeList.Find(job.id).ConvertAll(node => node.skillItem!));
            var places = new SkillTreeLayout(data).layoutDic.Values.SelectMany(layers => layers).Sum(layer => layer.Count(place => place >= 0));
            Assert.True(data.keys.Count() == places, $"Job {job.id} has {data.keys.Count()} skills and {places} places for them.");
        });
    }

    SkillTreeData Read(string tree)
    {
        Tables.jobData.Fill(new JobElement { id = 1 }, new JobElement { id = Job, jobRank = 5 });
        var skills = new List<SkillItemElement>();
        var nodes = new List<SkillTreeNodeElement>();
        foreach (var text in tree.Split(", "))
        {
            var (name, needs) = text.Split(':') is [var left, var right] ? (left, right.Split(' ')) : (text, []);
            var place = name.Split('/');
            var no = int.Parse(place[0]);
            skills.Add(new()
            {
                skill_item_no = no, skill_level = 1, trigger = SkillItemElement.SkillTrigger.ACTIVE,
                precondition_skill_item_no = [.. needs.Select(need => int.Parse(need.Trim('(', ')'))), .. new int[5 - needs.Length]],
                precondition_skill_hideTreeLine = [.. needs.Select(need => need[0] == '('), .. new bool[5 - needs.Length]],
            });
            nodes.Add(new() { jobNo = Job, skillItemNo = no, skillCategoryNo = place.Length > 1 ? int.Parse(place[1]) : 1 });
        }
        Tables.skillItemData.Fill([.. skills]);
        Tables.skillTreeNodeList.Fill([.. nodes]);
        return Create(Job, skills.ConvertAll(skill => Tables.skillItemData.Find(skill.skill_item_no)!));
    }

    static SkillTreeData Create(int job, List<SkillItemElement> skills)
    {
        var learned = new LearnSkillDatas();
        learned.datas[job] = skills.ConvertAll(skill => new LearnSkillDatas.LearnInfo(false, skill));
        var data = new SkillTreeData(job, learned, isPreviewMode: false);
        data.Init([], []);
        return data;
    }
}
