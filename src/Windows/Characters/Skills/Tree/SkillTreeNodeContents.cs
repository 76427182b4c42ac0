/// <summary>A skill in a tree, with all its levels.</summary>
public sealed class SkillTreeNodeContents
{
    public enum State { Learn, LevelUp, SkillMaster }

    public SkillTreeNodeContents(SkillItemElement? learnedElement, bool canLevelChange, SkillItemElement[] totalElementList)
    {
        this.totalElementList = totalElementList;
        Set(learnedElement, canLevelChange);
    }

    public SkillItemElement[] totalElementList { get; }
    public SkillItemElement level1Element => totalElementList[0];
    public SkillItemElement? learnedElement { get; private set; }

    /// <summary>Levels that can be learned next. There are several if the skill branches.</summary>
    public List<SkillItemElement> nextLevelElementList { get; private set; } = [];

    /// <summary>Whether the level can be changed; false for skills that are only lent to the character.</summary>
    public bool canLevelChange { get; private set; }

    public SkillItemElement nodeViewElement => learnedElement ?? level1Element;

    public State state => learnedElement is null ? State.Learn : nextLevelElementList.Count > 0 ? State.LevelUp : State.SkillMaster;

    public void Set(SkillItemElement? learnedElement, bool canLevelChange)
    {
        this.learnedElement = learnedElement;
        this.canLevelChange = canLevelChange;
        nextLevelElementList = learnedElement is null ? [level1Element] : GlobalResources.instance.skillItemData.FindNextLevelSkill(learnedElement);
    }
}
