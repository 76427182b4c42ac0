namespace GELM.Quest;

/// <summary>A page of three lists: groups, the categories of one, and what is in the chosen category.</summary>
public abstract class GroupedContentViewController : FrameContentViewControllerAbstract
{
    // -1 until something is chosen.
    protected int selectedGroupIndex = -1;
    protected int selectedCategoryIndex = -1;
    protected int selectedItemIndex = -1;

    protected abstract int groupCount { get; }

    public override void StepTab(int step) => OnSelectGroup(Math.Clamp(selectedGroupIndex + step, 0, Math.Max(0, groupCount - 1)));

    protected virtual void OnSelectGroup(int index)
    {
        if (index == selectedGroupIndex)
            return;
        selectedGroupIndex = index;
        selectedCategoryIndex = -1;
        selectedItemIndex = -1;
        UpdateGroupContent();
    }

    protected void OnSelectCategory(int index)
    {
        if (index == selectedCategoryIndex)
            return;
        selectedCategoryIndex = index;
        selectedItemIndex = -1;
        UpdateCategoryContent();
    }

    protected void OnSelectItem(int index)
    {
        if (index == selectedItemIndex)
            return;
        selectedItemIndex = index;
        UpdateItemContent();
    }

    /// <summary>Each shows the choice on its level and then updates the next one.</summary>
    protected abstract void UpdateGroupContent();
    protected abstract void UpdateCategoryContent();
    protected abstract void UpdateItemContent();

    /// <summary>A list that has become shorter keeps something chosen.</summary>
    protected static int Clamp<T>(int index, List<T> list) => Math.Clamp(index, 0, Math.Max(0, list.Count - 1));
}
