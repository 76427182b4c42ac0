using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page of a guild that looks for members, with the members it wants and a button to apply or to withdraw.</summary>
public sealed class GuildRecruitDetailContentView : FrameContentViewAbstract
{
    static readonly Color Fits = Color.Rgb(0x20284A), DoesNotFit = Color.Rgb(0xAD2C24);

    [Bound] Text policyText = null!, recruitCombatPotentialText = null!, ownCombatPotentialText = null!, descText = null!;

    [field: Bound] public Button joinRequestButton { get; } = null!;
    [field: Bound] public Text joinRequestButtonText { get; } = null!;

    public static GuildRecruitDetailContentView Create() => UIUtil.CreateUI<GuildRecruitDetailContentView>("GELM/Guild/GuildRecruitDetailContentView");

    public void Show(GuildInfoGetRespons guild, int policy, string? message, int minPower, int maxPower)
    {
        var own = PlayerController.inst.playerStatus.Inspection;
        Get<GuildCard>()!.Show(guild);
        policyText.Value = GuildUtil.GetGuildPolicyName(policy);
        recruitCombatPotentialText.Value = $"{minPower:#,0}～{maxPower:#,0}";
        recruitCombatPotentialText.Color = own >= minPower && own <= maxPower ? Fits : DoesNotFit;
        ownCombatPotentialText.Value = GetStringTable(GuildDetailUI24, $"{own:#,0}");
        descText.Value = Markup.Escape(message ?? "");
    }
}
