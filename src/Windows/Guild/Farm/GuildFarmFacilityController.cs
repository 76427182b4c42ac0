using System.Collections;
using static DialogBase;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Base class of the windows for the four kinds of plots on a guild's farm. Only one coroutine runs at a time, and the window stays open
/// until it has ended.
/// </summary>
public abstract class GuildFarmFacilityController : FrameWindowController
{
    protected GuildFarmFacilityData param = null!;
    protected GuildFarmFieldContentView page = null!;

    /// <summary>Name of the kind of plots that this window shows.</summary>
    protected abstract TableData Title { get; }

    protected abstract UiWindowNameEnum Help { get; }

    /// <summary>Sound while the player harvests.</summary>
    protected abstract string HarvestSound { get; }

    public sealed override string frameTitle => GetStringTable(GuildRoomUI134, GetStringTable(Title), param.level);

    protected static T Create<T>(GuildFarmFacilityData param, FrameWindowNavigation? navigation) where T : GuildFarmFacilityController, new()
    {
        var window = Create<T>(navigation);
        window.param = param;
        return window;
    }

    protected sealed override IEnumerator StartWindow()
    {
        AddCategory(1, "", GuildFarmFieldContentView.resourcePath, Help);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        StartTask(UpdateInfo);
        yield break;
    }

    public sealed override void OnStartContent(CategoryInfo category)
    {
        page = (GuildFarmFieldContentView)category.contentView!;
        page.beforePlant.Active = false;
        page.afterPlant.Active = false;
        page.noneItemLabel.Object.Active = false;
        page.noneItemLabel.Value = GetStringTable(ItemSelectUI3);
        page.noneSelectLabel.Value = GetStringTable(ItemSelectUI3);
        StartPage();
    }

    protected virtual void StartPage() { }

    /// <summary>Refreshes the rows of all plots.</summary>
    protected abstract void UpdateContentView();

    /// <summary>Starts a coroutine, unless another one is still running.</summary>
    protected TaskHandle? StartTask(Func<IEnumerator> task) => taskBlockGroup.isBlocking ? null : StartTask(StartTaskInternal(task));

    IEnumerator StartTaskInternal(Func<IEnumerator> task)
    {
        using (taskBlockGroup.Block())
            yield return task();
    }

    /// <summary>Loads all plots again and shows them.</summary>
    protected IEnumerator UpdateInfo()
    {
        yield return CommonUtilBase.WhileConnecting(param.Update());
        UpdateContentView();
        frameWindowNavigation.UpdateTitle(this);
    }

    /// <summary>Clears the harvested plot for the next plants, and shows its new state.</summary>
    protected IEnumerator DumpTask() => CommonUtilBase.WhileConnecting(Dump());

    IEnumerator Dump()
    {
        if (param.selectSituation is not { } situation)
            yield break;
        yield return CommonApi.GuildRoomFarmHarvestClear(_ => { }, GuildFarmFacilityData.facilityId, (int)param.farmKind, situation.id);
        yield return param.Refresh(situation);
    }

    /// <summary>Opens the window in which the player takes the harvest.</summary>
    protected IWait ShowHarvest() => Until.Gone(GuildFarmHarvestController.Create(param, frameWindowNavigation));

    protected OkDialog Tell(string message) => OkDialog.Create(null, frameTitle, message, BackgroundType.TintButton, CanvasManager.Layer.Dialog);

    /// <summary>Text that lists items, one line for each. Items missing from the tables are left out.</summary>
    protected static string Lines(TableData first, IEnumerable<GuildRoomField.HarvestInfo> parts) => string.Concat(parts
        .Select(part => (item: GlobalResources.instance.itemData.Find(part.item_id), part.amount)).Where(part => part.item is not null)
        .Select(part => GetStringTable(GuildRoomUI138, part.item!.jpName, part.amount) + "\n").Prepend(GetStringTable(first) + "\n"));
}
