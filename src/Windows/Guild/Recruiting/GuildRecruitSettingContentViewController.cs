using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page on which a guild describes the members it looks for. It cannot be edited while the search runs.</summary>
public sealed class GuildRecruitSettingContentViewController : FrameContentViewControllerAbstract
{
    const int WeakestMember = 1;

    int freePlaces;

    /// <summary>Raised when the player starts or ends the search for members.</summary>
    public GameEvent onClickRecruitSetting { get; } = new();

    public GuildRecruitSettingContentView view => Get<GuildRecruitSettingContentView>()!;

    /// <summary>The guild's search for members, as stored on the server.</summary>
    public GuildRecruitGetRespons guildRecruitInfo
    {
        get;
        set
        {
            field = value;
            Show(value);
        }
    } = null!;

    /// <summary>The search for members, as entered by the player.</summary>
    public RecruitSettingInfo currentSettingInfo => new(freePlaces, view.descInput.inputField.Text, view.policySelect.Value,
        Number(view.recruitCombatPotentialMinInput.Text, WeakestMember), Number(view.recruitCombatPotentialMaxInput.Text, GameConstants.maxLimitConbatPower));

    static int descStringMax => GlobalResources.instance.constData.guildRecruitCommentStringMax;

    public static GuildRecruitSettingContentViewController Create(GuildInfoGetRespons guild, GuildRecruitGetRespons recruit)
    {
        var page = UIUtil.CreateUI<GuildRecruitSettingContentView>("GELM/Guild/GuildRecruitSettingContentView")
            .Object.GetOrAdd<GuildRecruitSettingContentViewController>();
        page.Get<GuildCard>()!.Show(guild);
        page.freePlaces = Math.Clamp(GuildUtil.GuildMemberMax(guild.info.extend_member_lv) - guild.member_infoS!.Length, 0, byte.MaxValue);
        page.guildRecruitInfo = recruit;
        return page;
    }

    protected override void OnCreate()
    {
        var min = view.recruitCombatPotentialMinInput;
        var max = view.recruitCombatPotentialMaxInput;
        var words = view.descInput.inputField;
        view.policySelect.AddOptions(GuildUtil.GetGuildPolicyList());
        view.recruiteButton.OnClick.Add(onClickRecruitSetting.Raise);
        min.OnEndEdit.Add(text =>
        {
            var most = Number(max.Text, GameConstants.maxLimitConbatPower);
            min.SetSilently(Text(Math.Min(Math.Max(Number(text, WeakestMember), WeakestMember), most)));
        });
        max.OnEndEdit.Add(text =>
        {
            var least = Number(min.Text, WeakestMember);
            max.SetSilently(Text(Math.Min(Math.Max(Number(text, WeakestMember), least), GameConstants.maxLimitConbatPower)));
        });
        words.OnEndEdit.Add(text => words.SetSilently(EastAsianWidth.Substring(0, descStringMax, CommonUtilBase.ReplaceUserInputText(text, permitNewLine: true))));
    }

    void Show(GuildRecruitGetRespons recruit)
    {
        view.policySelect.SetSilently(recruit.policy);
        view.descInput.SetText(recruit.message ?? "");
        view.recruitCombatPotentialMinInput.SetSilently(Text(recruit.min_fight_power));
        view.recruitCombatPotentialMaxInput.SetSilently(Text(recruit.max_fight_power));
        foreach (var input in (Selectable[])[view.policySelect, view.descInput.inputField, view.descInput.button, view.recruitCombatPotentialMinInput,
            view.recruitCombatPotentialMaxInput])
            input.Interactable = !recruit.is_recruit;
        view.recruiteButtonText.Value = GetStringTable(recruit.is_recruit ? GuildAsyncRecruitUI11 : GuildAsyncRecruitUI9);
    }

    static int Number(string text, int otherwise) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

public sealed class GuildRecruitSettingContentView : FrameContentViewAbstract
{
    [field: Bound] public DropDown policySelect { get; } = null!;
    [field: Bound] public InputField recruitCombatPotentialMinInput { get; } = null!;
    [field: Bound] public InputField recruitCombatPotentialMaxInput { get; } = null!;
    [field: Bound] public FlexibleInputField descInput { get; } = null!;
    [field: Bound] public Button recruiteButton { get; } = null!;
    [field: Bound] public Text recruiteButtonText { get; } = null!;
}

/// <summary>Conditions of a guild for new members, with its message.</summary>
public readonly record struct RecruitSettingInfo(int amount, string message, int policyId, int combatPotentialMin, int combatPotentialMax)
{
    public int minLv => 1;
    public int maxLv => GlobalResources.instance.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime);
}
