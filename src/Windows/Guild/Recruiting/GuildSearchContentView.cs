using System.Collections;
using static GuildRecruitListRespons;

namespace GELM;

public sealed class GuildSearchContentView : FrameContentViewAbstract
{
    [Bound] InputField searchKeywordInput = null!;
    [Bound] Toggle inRangeCombatPotentialCheck = null!;

    [field: Bound] public DropDown policySelect { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Button restButton { get; } = null!;
    [field: Bound] public GuildRecruitList guildList { get; } = null!;

    // A pad cannot write what to look for.
    public override Selectable? firstControl => guildList.Object.GetBelow<GuildRecruitListCell>(withInactive: false)?.button ?? searchButton;

    public SearchInfo searchInfo
    {
        get => new(searchKeywordInput.Text, inRangeCombatPotentialCheck.IsOn, policySelect.Value);
        set
        {
            searchKeywordInput.Text = value.keyword;
            inRangeCombatPotentialCheck.SetSilently(value.inRangeCombatPotential);
            policySelect.SetSilently(value.policyId);
        }
    }
}

/// <summary>Which guild the player looks for.</summary>
/// <param name="keyword">Something of its name, or of what it says.</param>
/// <param name="inRangeCombatPotential">Whether it has to take somebody as strong as the player.</param>
/// <param name="policyId">How it lives; 0 for any.</param>
public readonly record struct SearchInfo(string keyword, bool inRangeCombatPotential, int policyId)
{
    public static readonly SearchInfo defaultInfo = new("", false, 1);

    public bool Fits(GuildRecruitInfo guild) => (policyId == 0 || guild.policy == policyId) && (keyword.IsFoundIn(guild.name) || keyword.IsFoundIn(guild.message));
}

/// <summary>Guilds that look for members. What only their members know is asked for as they come into view.</summary>
public sealed class GuildRecruitList : ListCellViewAbstract<int, GuildRecruitInfo>
{
    public SearchInfo search { get; set; }
    public Func<Action<GuildInfoGetRespons>, int, IEnumerator> load { get; set; } = (_, _) => Enumerable.Empty<object>().GetEnumerator();
    public GameEvent<GuildInfoGetRespons, GuildRecruitInfo> OnClickBar { get; } = new();

    protected override void OnLoadCell(SceneObject cell, int index)
    {
        var view = cell.Get<GuildRecruitListCell>()!;
        var guild = allItems[displayIndexes[index]];
        view.Show(guild, load);
        view.button.OnClick.Clear();
        view.button.OnClick.Add(() =>
        {
            if (view.guildInfo is { } info)
                OnClickBar.Raise(info, guild);
        });
    }

    protected override void OnUnLoadCell(SceneObject cell, int index) { }

    protected override bool IsFiltering(GuildRecruitInfo guild) => !search.Fits(guild);

    protected override int GetKey(GuildRecruitInfo guild) => guild.guild_no;
}

public sealed class GuildRecruitListCell : Component
{
    [Bound] Text policyText = null!, descText = null!;
    TaskHandle? loading;

    [field: Bound] public Button button { get; } = null!;

    /// <summary>None until the server has told it.</summary>
    public GuildInfoGetRespons? guildInfo { get; private set; }

    public void Show(GuildRecruitInfo guild, Func<Action<GuildInfoGetRespons>, int, IEnumerator> load)
    {
        guildInfo = null;
        Get<GuildCard>()!.Show(guild);
        policyText.Value = GuildUtil.GetGuildPolicyName(guild.policy);
        descText.Value = Markup.Escape((guild.message ?? "").Replace('\n', ' '));
        RestartTask(ref loading, load(Show, guild.guild_no));
    }

    void Show(GuildInfoGetRespons guild)
    {
        guildInfo = guild;
        Get<GuildCard>()!.Show(guild);
    }
}
