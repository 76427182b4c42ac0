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

    // With a gamepad, the selection starts at the list of guilds, because a gamepad cannot type into the search field.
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

/// <summary>Search filter for guilds.</summary>
/// <param name="keyword">Part of the guild's name or of its message.</param>
/// <param name="inRangeCombatPotential">Whether the guild has to accept players with this player's power.</param>
/// <param name="policyId">Policy of the guild; 0 for any.</param>
public readonly record struct SearchInfo(string keyword, bool inRangeCombatPotential, int policyId)
{
    public static readonly SearchInfo defaultInfo = new("", false, 1);

    public bool Fits(GuildRecruitInfo guild) => (policyId == 0 || guild.policy == policyId) && (keyword.IsFoundIn(guild.name) || keyword.IsFoundIn(guild.message));
}

/// <summary>The list of guilds that look for members. Further data of a guild are loaded when its row comes into view.</summary>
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

    /// <summary>Data of the guild; null until they have been loaded.</summary>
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
