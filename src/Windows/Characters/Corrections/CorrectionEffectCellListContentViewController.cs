/*
 * Controls the bonus page, from the request to the finished table. UpdateContent starts Fill,
 * which hides the list and waits for FetchAndShow to get three replies and build the sections one
 * by one through Show. SetContent takes the same data from its caller and builds all sections at
 * once. Both store statusResponse and buffExListResponse first, because some of the section
 * methods read them from there and not from their parameter.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists all current bonuses of the player's character, which the server provides as one total.</summary>
public sealed partial class CorrectionEffectCellListContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>Sections of the table, in their usual order.</summary>
    public enum EffectType
    {
        /// <summary>
        /// No member has an explicit value, so the order of declaration is the order on the page. A
        /// new member also needs a case in Show, or it is silently ignored.
        /// </summary>
        CharacterRank,
        StatusLimit,
        Status,
        BattleSupport,
        DamageEffect,
        AbnormalStatus,
        ElementEffect,
        RaceEffect,
        SkillRangeEffect,
        DamageSkillEffect,
        DamageJobEffect,
        DamageJobRingEffect,
        BoostBuff,
        InventoryExtend,
        AccountExtend,
    }

    CorrectionEffectCellListContentView? _contentView;
    /// <summary>
    /// Handle of the running Fill, passed by reference so that RestartTask can replace it when
    /// content is requested again.
    /// </summary>
    TaskHandle? filling;

    public static EffectType[] allEffectTypes { get; } = Enum.GetValues<EffectType>();

    public CorrectionEffectCellListContentView contentView => _contentView ??= Object.Get<CorrectionEffectCellListContentView>()!;
    /// <summary>
    /// Null until the first reply and again while a new one is being fetched, so check it when
    /// reading from outside.
    /// </summary>
    public ChrStatResponsePacket? statusResponse { get; private set; }
    public BuffExListResponsePacket? buffExListResponse { get; private set; }

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Runs when the module is loaded, so the page is registered without a call from elsewhere. The
    /// last argument ties the page to the player's own profile.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => GELM.ProfileWindowController.AddPage(
        GELM.ProfileWindowController.CategoryType.CorrectionEffect, CorrectionEffectUI1, "cond-buff-up",
        Create, (page, _) => page.UpdateContent(), window => window.isMyProfile);

    /// <summary>Creates the page. Call <see cref="UpdateContent()"/> once it is in a window.</summary>
    public static CorrectionEffectCellListContentViewController Create() =>
        UIUtil.CreateUI<CorrectionEffectCellListContentView>("GELM/CorrectionEffect/CorrectionEffectCellListContentView")
            .Object.Add<CorrectionEffectCellListContentViewController>();

    /// <summary>Fetches all bonuses from the server and shows them.</summary>
    public TaskHandle UpdateContent() => UpdateContent(allEffectTypes);

    /// <summary>Shows only the given sections, in the given order.</summary>
    public TaskHandle UpdateContent(EffectType[] showTypes) => RestartTask(ref filling, Fill(showTypes));

    /// <summary>
    /// The list stays hidden while it is being built, so that no half-filled table is seen. It is
    /// shown again even if FetchAndShow gives up early.
    /// </summary>
    IEnumerator Fill(EffectType[] showTypes)
    {
        UIUtil.Visible(contentView.parameterListView, false);
        yield return CommonUtilBase.WhileConnecting(FetchAndShow(showTypes));
        UIUtil.Visible(contentView.parameterListView, true);
    }

    IEnumerator FetchAndShow(EffectType[] showTypes)
    {
        // Old replies are cleared first. Otherwise a request that brings no reply would go
        // unnoticed, and old and new data would be mixed.
        BuffAffectInfo? total = null;
        statusResponse = null;
        buffExListResponse = null;
        yield return CommonApi.GetBuffAffectInfoStart(reply => total = reply.total);
        yield return CommonApi.GetCharaStatusStart(reply => statusResponse = reply);
        yield return CommonApi.BuffExListStart(reply => buffExListResponse = reply);
        // Leaves before ClearCopies, so the rows from an earlier fetch remain if a reply is
        // missing.
        if (total is null || statusResponse is null || buffExListResponse is null)
            yield break;
        contentView.parameterListView.scrollContent.ClearCopies();
        // One section is shown in each frame, because hundreds of cells at once would make the game stutter.
        foreach (var type in showTypes)
        {
            Show(type, total);
            yield return null;
        }
        // An empty text in the string table means that there is no note, and attentionText is left
        // as it is.
        if (GetStringTable(CorrectionEffectUI85) is { Length: > 0 } note)
        {
            contentView.attentionText.Value = note;
            contentView.attentionText.Object.Active = true;
        }
    }

    /// <summary>Shows the table from given data, without asking the server.</summary>
    public void SetContent(BuffAffectInfo total, ChrStatResponsePacket status, BuffExListResponsePacket boosts)
    {
        // Both must be set before the loop, as the rank and stat sections read them. Rows already
        // in the list are not cleared here, so a second call adds to them.
        statusResponse = status;
        buffExListResponse = boosts;
        foreach (var type in allEffectTypes)
            Show(type, total);
    }

    void Show(EffectType type, BuffAffectInfo total)
    {
        // The methods are only chosen here and called once below. A value without a case gives
        // null, which shows nothing and raises no error.
        Action<BuffAffectInfo>? create = type switch
        {
            EffectType.CharacterRank => CharacterRankCreate,
            EffectType.StatusLimit => StatusLimitCreate,
            EffectType.Status => StatusCreate,
            EffectType.BattleSupport => BattleSupportCreate,
            EffectType.DamageEffect => DamageEffectCreate,
            EffectType.AbnormalStatus => AbnormalStatusCreate,
            EffectType.ElementEffect => ElementEffectCreate,
            EffectType.RaceEffect => RaceEffectCreate,
            EffectType.SkillRangeEffect => SkillRangeEffectCreate,
            EffectType.DamageSkillEffect => SkillDamageEffectCreate,
            EffectType.DamageJobEffect => DamageJobEffectCreate,
            EffectType.DamageJobRingEffect => DamageJobRingEffectCreate,
            EffectType.BoostBuff => BoostBuffCreate,
            EffectType.InventoryExtend => InventoryExtendCreate,
            EffectType.AccountExtend => AccountExtendCreate,
            _ => null,
        };
        create?.Invoke(total);
    }
}
