/*
 * Displays found alliances as a list with an area for the members of the chosen one. The owner of
 * the page sets the list's load callback and initializes the list, then passes results to Show,
 * which refills it. OnLoadCell ties a cell to its alliance and starts loading the leading guild;
 * the cell shows the known data at once and adds the master's name and the emblem when the guild
 * arrives. A click goes out through onSelect, and its receiver sets selectedNo, which moves the
 * mark.
 */
using System.Collections;
using System.Globalization;

namespace GELM.Siege;

public sealed class AllianceSearchContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Siege/AllianceSearchContentView";

    [Bound] SceneObject _allianceListArea = null!, _memberListArea = null!;

    [field: Bound] public InputField searchKeywordInput { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Button restButton { get; } = null!;
    [field: Bound] public AllianceList allianceList { get; } = null!;
    [field: Bound] public ScrollView memberList { get; } = null!;
    [field: Bound] public Button joinRequestButton { get; } = null!;

    // With a gamepad, the selection starts at the list of alliances, because a gamepad cannot type into the search field.
    public override Selectable? firstControl => allianceList.Object.GetBelow<AllianceCell>(withInactive: false)?.button ?? searchButton;

    /// <summary>
    /// An empty result hides both areas and the join button, but the list is still cleared, so no
    /// former alliances remain in it.
    /// </summary>
    public void Show(AllianceData[] alliances)
    {
        var hasAlliances = alliances.Length > 0;
        _allianceListArea.Active = hasAlliances;
        _memberListArea.Active = hasAlliances;
        joinRequestButton.Object.Active = hasAlliances;
        // Has to be set before UpdateContent, because OnLoadCell copies it into the cells.
        allianceList.next = joinRequestButton;
        allianceList.Clear();
        allianceList.AddRangeItem(alliances);
        allianceList.UpdateContent();
    }
}

/// <summary>The list of alliances, each shown under the name of its leading guild.</summary>
public sealed class AllianceList : ListCellViewAbstract<int, AllianceData>
{
    /// <summary>Callback that loads the data of a guild.</summary>
    public Func<Action<GuildInfoGetRespons?>, int, bool, IEnumerator> load { get; set; } = (_, _, _) => Enumerable.Empty<object>().GetEnumerator();
    /// <summary>
    /// Raised on a click. The list does not change selectedNo itself; that is left to the handler.
    /// </summary>
    public GameEvent<AllianceData> onSelect { get; } = new();

    /// <summary>Button for the chosen alliance, to which the confirm key leads.</summary>
    public Selectable? next { get; set; }

    /// <summary>ID of the chosen alliance.</summary>
    public int selectedNo
    {
        get;
        set
        {
            field = value;
            // Reaches the cells that exist now. Those loaded later compare their number with
            // selectedNo in OnLoadCell.
            foreach (var cell in Object.GetAllBelow<AllianceCell>())
                cell.isSelected = cell.allianceNo == value;
        }
    }

    protected override void OnLoadCell(SceneObject cell, int index)
    {
        var view = cell.Get<AllianceCell>()!;
        // The index counts displayed rows and displayIndexes leads from there to the item: if
        // displayIndexes is [2, 0], row 0 shows allItems[2].
        var alliance = allItems[displayIndexes[index]];
        view.Show(alliance, load(view.Show, alliance.guild_no, false));
        view.isSelected = alliance.alli_no == selectedNo;
        // A cell can be loaded again for another alliance. Without clearing, one click would also
        // raise the alliances it showed before.
        view.button.OnClick.Clear();
        view.button.OnClick.Add(() => onSelect.Raise(alliance));
        view.button.GetOrAddComponent<PressedByFocus>().next = next;
    }

    protected override void OnUnLoadCell(SceneObject cell, int index) { }

    protected override bool IsFiltering(AllianceData alliance) => false;

    protected override int GetKey(AllianceData alliance) => alliance.alli_no;
}

public sealed class AllianceCell : Component
{
    [Bound] Text _nameText = null!, _masterNameText = null!, _memberText = null!;
    [Bound] ProfileIcon _profileIconLoader = null!;
    /// <summary>
    /// Kept so that a cell that gets another alliance can replace the loads begun for the former
    /// one.
    /// </summary>
    TaskHandle? loading, emblem;

    [field: Bound] public Button button { get; } = null!;
    public int allianceNo { get; private set; }

    public bool isSelected
    {
        set => Get<SelectBar>()!.selected = value;
    }

    /// <param name="alliance">Data of the alliance that are already known.</param>
    /// <param name="load">Coroutine that loads the leading guild.</param>
    public void Show(AllianceData alliance, IEnumerator load)
    {
        allianceNo = alliance.alli_no;
        _nameText.Value = Markup.Escape(alliance.guild_name ?? "");
        _masterNameText.Value = "";
        // With two guilds and a limit of four this reads "2/4".
        _memberText.Value = string.Create(CultureInfo.InvariantCulture, $"{alliance.alliance_cnt}/{SiegeData.maxAllianceMemberCount}");
        _profileIconLoader.SetGuildIconDefault();
        // An emblem still loading belongs to the former guild and would otherwise replace the
        // default icon set above.
        emblem?.Stop();
        RestartTask(ref loading, load);
    }

    public void Show(GuildInfoGetRespons? guild)
    {
        // Without a guild, the empty master name and the default icon set by the other overload
        // stay.
        if (guild is null)
            return;
        _masterNameText.Value = Markup.Escape(guild.guild_master_info.name ?? "");
        RestartTask(ref emblem, _profileIconLoader.LoadGuildIconImage(guild.info.cdn_dir));
    }
}
