/*
 * Orders a piece of furniture on a workbench that the caller has already reserved through
 * GuildRoomDataManager. OnStartContent builds a bar for each available category; choosing one
 * leads through OnCategoryBar, which sets the range of points, to ChoosePoints, which refreshes
 * costs, possible products and the order button. OnCreateButton asks for confirmation, sends the
 * order and releases the workbench. If the window ends without an order, the action passed to
 * AtEnd releases it instead.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Lets master and deputies choose which kind of furniture the workshop makes. Spending more guild points can bring finer pieces.
/// </summary>
public sealed class GuildRoomRecipeSelectController : FrameWindowController
{
    GuildRoomDataManager param = null!;
    GuildRoomRecipeSelectContentView contentView = null!;
    GuildRoomHouseCategoryElement? chosen;
    /// <summary>
    /// Limits and present value of the points to spend. A gpMax below gpMin is possible and means
    /// that the chosen category cannot be ordered.
    /// </summary>
    int gpMin, gpMax, gpCurrent;

    public override string frameTitle => GetStringTable(GuildRoomUI242);

    static GuildRoomHouseRecipeData Recipes => GlobalResources.instance.guildRoomHouseRecipeData;

    /// <summary>Item that the order uses up besides stone and wood; null for most kinds.</summary>
    ItemElement? Key => GlobalResources.instance.itemData.Find(chosen?.key_item_id ?? 0);

    /// <summary>Pieces that the order may produce for the chosen guild points.</summary>
    IEnumerable<GuildRoomHouseRecipeElement> Products =>
        chosen is null ? [] : Recipes.GetMadePossibleList(chosen.category, gpCurrent).Where(recipe => recipe.need_level <= param.housingStatus.level);

    /// <param name="param">Data of the hall, with a workbench reserved for the player.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static GuildRoomRecipeSelectController Create(GuildRoomDataManager param, FrameWindowNavigation? navigation = null)
    {
        var window = Create<GuildRoomRecipeSelectController>(navigation);
        window.param = param;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(GuildRoomRecipeSelectContentView.templatePath, UiWindowNameEnum.GuildRoom);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (GuildRoomRecipeSelectContentView)info.contentView!;
        // Gives the workbench back however the window ends, or it would stay reserved. The task
        // runs on NetManager instead of this window, and only while logged in. After a completed
        // order there is nothing left to release.
        AtEnd(() =>
        {
            if (NetManager.inst is { isLogin: true } net)
                net.StartTask(param.SelectSituationReleaseStart());
        });
        contentView.gpTitleLabel.Value = GetStringTable(GuildRoomUI47);
        contentView.stoneTitleLabel.Value = GetStringTable(GuildRoomUI48);
        contentView.woodTitleLabel.Value = GetStringTable(GuildRoomUI49);
        contentView.listButtonLabel.Value = GetStringTable(GuildRoomUI275);
        contentView.createButtonLabel.Value = GetStringTable(GuildRoomUI51);
        var step = GlobalResources.instance.constData.guildRoomHouseGPStep;
        contentView.gpUpButton.OnClick.Add(() => ChoosePoints(gpCurrent + step));
        contentView.gpDownButton.OnClick.Add(() => ChoosePoints(gpCurrent - step));
        contentView.listButton.OnClick.Add(OnClickProductListButton);
        contentView.createButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking && chosen is { } category)
                StartTask(OnCreateButton(category));
        });
        // A change in the guild's points can make the order affordable or not, so the same amount
        // is chosen again to refresh the page.
        Follow(GuildDataController.onPointsChanged, points =>
        {
            param.gp = points;
            ChoosePoints(gpCurrent);
        });
        GuildChoiceBar? first = null;
        foreach (var category in param.creatableCategories.Select(category => category.element!))
        {
            var bar = UIUtil.CreateUI<GuildChoiceBar>(GuildChoiceBar.templatePath, contentView.categoryScrollView.Content!.Object);
            // The picture of the category's first recipe stands for the category. First throws
            // without a match, so each creatable category needs at least one recipe in the table;
            // a recipe whose item is not found merely gives an empty path.
            var picture = ItemOf(Recipes.values.First(recipe => recipe.category == category.category))?.iconPath ?? "";
            bar.Show(category.name, "", AtlasResources.inst.GetItemSpriteAtlas(picture), picture);
            bar.toggle.Group = contentView.categoryToggleGroup;
            bar.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    OnCategoryBar(category);
            });
            bar.toggle.GetOrAddComponent<PressedByFocus>().next = contentView.createButton;
            first ??= bar;
        }
        // With no category, the page still needs its labels and disabled buttons, which
        // OnCategoryBar(null) sets. Otherwise the toggle is switched on after its handler was
        // added, so that the handler can choose the category.
        if (first is null)
            OnCategoryBar(null);
        else
            first.toggle.IsOn = true;
    }

    static ItemElement? ItemOf(GuildRoomHouseRecipeElement recipe) => GlobalResources.instance.itemData.Find(recipe.create_item);

    void OnCategoryBar(GuildRoomHouseCategoryElement? category)
    {
        chosen = category;
        // The recipes give the range for the hall's level, and the hall's own limit then lowers
        // the top. A range of 100 to 500 with a use_gp_max of 80 ends as gpMin 100 and gpMax 80,
        // which blocks the order.
        Recipes.GetGPRange(category?.category ?? 0, param.housingStatus.level, out gpMin, out gpMax);
        gpMax = Math.Min(gpMax, param.housingStatus.use_gp_max);
        var hasChoice = gpMin < gpMax;
        contentView.gpUpButton.Interactable = hasChoice;
        contentView.gpDownButton.Interactable = hasChoice;
        ChoosePoints(gpMin);
    }

    void ChoosePoints(int points)
    {
        // Steps stop at the limits: in a range of 100 to 250 with a step of 100, going up gives
        // 200, then 250. Math.Clamp would throw when gpMax is below gpMin; this form yields gpMin.
        gpCurrent = Math.Max(gpMin, Math.Min(points, gpMax));
        var stone = chosen?.material_stone ?? 0;
        var wood = chosen?.material_wood ?? 0;
        // True as well when the category needs no further item. Locked stacks do not count.
        var hasKey = Key is not { } key || param.PilesOf(key.itemNo).Any();
        contentView.needGpLabel.Value = gpCurrent.GpText();
        contentView.haveGpLabel.Value = NeedText.Count(param.gp, gpCurrent);
        contentView.haveStoneLabel.Value = NeedText.Count(param.materialStoneAmount, stone);
        contentView.haveWoodLabel.Value = NeedText.Count(param.materialWoodAmount, wood);
        // The text about locks appears only if no unlocked stack exists but locked pieces do, for
        // example 3 of them. In all other cases the item's usual text is shown, marked according
        // to hasKey.
        contentView.keyLabel.Value = Key is null ? "" : NeedText.Mark(!hasKey && param.LockedCount(Key.itemNo) is > 0 and var locked
            ? string.Format(QuestItemsAreLocked, Key.jpName, locked) : GetStringTable(GuildRoomUI243, Key.jpName), hasKey);
        contentView.listButton.Interactable = chosen is not null;
        // OfType drops recipes whose item was not found, since ItemOf returns null for them.
        contentView.ShowProducts(Products.Select(ItemOf).OfType<ItemElement>());
        // The test of gpMin against gpMax is needed because gpCurrent equals gpMin even when the
        // range is empty.
        contentView.createButton.Interactable = chosen is not null && hasKey && gpMin <= gpMax && param.gp >= gpCurrent && param.materialStoneAmount >= stone
            && param.materialWoodAmount >= wood;
    }

    void OnClickProductListButton()
    {
        if (taskBlockGroup.isBlocking || chosen is null)
            return;
        // These pieces do not exist yet and have no unique number, so the recipe's id fills uid.
        var products = Products.Select(recipe => new GuildRoom.FurniturePlaceInfo(new() { id = recipe.create_furniture_id, uid = recipe.id }, false));
        GuildRoomGarageController.Create([.. products], 0, GetStringTable(GuildRoomUI276), frameWindowNavigation);
    }

    IEnumerator OnCreateButton(GuildRoomHouseCategoryElement category)
    {
        using (taskBlockGroup.Block())
        {
            var isMeant = false;
            // Counts as failed until the server answers otherwise.
            var result = GAMEAPIRESULT_FAIL;
            List<string> lines =
            [
                GetStringTable(GuildRoomUI53), "", $"{GetStringTable(GuildRoomUI46)} {category.name}", GetStringTable(GuildRoomUI54, gpCurrent),
                $"{GetStringTable(GuildRoomUI48)} {category.material_stone}", $"{GetStringTable(GuildRoomUI49)} {category.material_wood}",
            ];
            if (Key is { } key)
                lines.Add(GetStringTable(GuildRoomUI243, key.jpName));
            yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI52), string.Join('\n', lines), BackgroundType.Tint);
            // Declining keeps the window open and the workbench reserved, so the player can choose
            // again.
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(Create());
            yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(GuildRoomUI55, GuildRoomUI56) : OkDialog.Tell(GuildRoomUI180, GuildRoomUI181);

            IEnumerator Create()
            {
                // The order must come before the release, because CreateStart reads the reserved
                // workbench and the release clears it. The release follows a refused order too.
                yield return param.CreateStart(answer => result = answer, category, gpCurrent);
                yield return param.SelectSituationReleaseStart();
            }
        }
        // Reached after success and failure alike; another attempt needs a new reservation.
        Close();
    }
}
