using static StringTable;

namespace PaidShop;

/// <summary>Tabs with the names of the shop's pages.</summary>
public sealed class PaidShopCategoryArea : Component
{
    [Bound] Button helpButton = null!;
    [Bound] Text helpText = null!;
    [Bound] PaidShopCategoryCell categoryTemplate = null!;

    public List<PaidShopCategoryCell> categoryList { get; } = [];
    public GameEvent onClickHelp => helpButton.OnClick;

    public PaidShopCategoryCell AddCategory(PaidShopCategory category)
    {
        var cell = categoryTemplate.AddCopy();
        cell.SetCategory(category);
        categoryList.Add(cell);
        return cell;
    }

    protected override void OnCreate() => helpText.Value = GetStringTable(TableData.PaidShopUI8);
}

public sealed class PaidShopCategoryCell : ButtonControlBase<PaidShopCategoryCell>
{
    [Bound] Text titleText = null!;
    [Bound] Text selectText = null!;
    [Bound] Image selectImage = null!;
    [Bound] SceneObject notifyBadge = null!;

    public PaidShopCategory type { get; private set; }

    public bool badgeEnable
    {
        get => notifyBadge.Active;
        set => notifyBadge.Active = value;
    }

    public void SetCategory(PaidShopCategory category)
    {
        type = category;
        var name = PaidShopUtil.GetCategoryName((int)category);
        titleText.Value = name;
        selectText.Value = name;
    }

    public void SetSelect(bool isOn) => selectImage.Object.Active = isOn;

    protected override void OnCreate()
    {
        base.OnCreate();
        badgeEnable = false;
        SetSelect(false);
    }
}
