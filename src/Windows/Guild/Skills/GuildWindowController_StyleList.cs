using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of the guild styles (called "traditions" in the game). Master and deputies choose one for some days.</summary>
public sealed class GuildWindowController_StyleList : GuildDataWindowController
{
    GuildStyleEnableInfo[] enabled = [];
    GuildStyleStatusInfo[] known = [];
    int chosenNo;
    GuildStyleBar? chosenBar;

    public override string frameTitle => GetStringTable(GuildStatusUI5);

    GuildStyleListContentView View => (GuildStyleListContentView)currentCategoryInfo!.contentView!;

    static IEnumerable<GuildStyleElement> Styles => GlobalResources.instance.guildStyleData.elements.Values;

    public static GuildWindowController_StyleList Create(FrameWindowNavigation? navi, GuildDataController guild) => Create<GuildWindowController_StyleList>(navi, guild);

    protected override IEnumerator StartWindow()
    {
        ShowPage(GuildStyleListContentView.Path, UiWindowNameEnum.GuildInfoExec);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        View.chooseButton.Object.Active = false;
        View.chooseButton.OnClick.Add(() =>
        {
            if (GlobalResources.instance.guildStyleData.Find(chosenNo) is { } style)
                StartTask(taskBlockGroup.Alone(() => Choose(style)));
        });
        FollowPoints(() => Show(View));
        StartTask(Load());
    }

    IEnumerator Load()
    {
        yield return CommonUtilBase.WhileConnecting(Ask());
        Show(View);
    }

    IEnumerator Ask()
    {
        yield return guild.LoadCommonData();
        yield return CommonApi.GuildStyleListStart(reply => (enabled, known) = (reply.infoS!, reply.status_infoS!));
    }

    void Show(GuildStyleListContentView view)
    {
        view.currentGPLabel.Value = GuildUtil.GetOwnedGPText(guild.Info.deliveryPoint);
        view.ResetBarList();
        (GuildStyleBar bar, GuildStyleElement style)? chosen = null;
        foreach (var style in Styles)
        {
            var bar = view.CreateBar(style.style_name, StateOf(style), SignOf(style), bar => Select(view, bar, style));
            if (chosen is null || style.style_no == chosenNo)
                chosen = (bar, style);
        }
        if (chosen is { } first)
            Select(view, first.bar, first.style);
    }

    static Sprite SignOf(GuildStyleElement style) => Sprites.Get("icons", style.effect_type switch
    {
        GuildStyleElement.EffectType.MERCENARY => "act-attack",
        GuildStyleElement.EffectType.MERCHANT => "item-coin",
        GuildStyleElement.EffectType.INQUIRY => "item-books",
        _ => "act-guard",
    });

    string StateOf(GuildStyleElement style) =>
        Array.Find(enabled, running => running.style_no == style.style_no) is { style_no: > 0 } now ? GetStringTable(GuildStatusUI7, now.RestDay)
        : GuildUtil.isEnableGuildStyle(style, known) ? GetStringTable(GuildStatusUI8,
            NeedText.Mark($"{style.base_cost:#,0}", guild.Info.deliveryPoint >= style.base_cost))
        : GuildUtil.GetText_OKorNG(false);

    void Select(GuildStyleListContentView view, GuildStyleBar sender, GuildStyleElement style)
    {
        chosenNo = style.style_no;
        chosenBar = sender;
        foreach (var bar in view.styleBarArea.Content!.Object.Children)
            SelectBar.Select(bar, bar == sender.Object);
        var status = GuildUtil.GetGuildStyleStatusInfo(known, style);
        var isKnown = GuildUtil.isEnableGuildStyle(style, known);
        GuildUtil.CalcStyleLevelInfo(style.style_no, status?.exp ?? 0, out var level, out var rest, out var next);
        view.nameLabel.Value = $"{style.style_name} Lv{level}";
        view.iconImage.Sprite = SignOf(style);
        view.gauge.Object.Active = next > 0;
        view.gauge.Show(rest / (double)Math.Max(1, next), $"{rest}/{next}");
        List<string> lines = [GuildUtil.CreateGuildStyleDescription(style, status)];
        if (next > 0)
            lines.Add(GetStringTable(GuildStatusUI9, next - rest));
        if (!isKnown && GlobalResources.instance.guildStyleData.Find(style.unlock_info.style_no) is { } earlier)
            lines.Add($"<color=red>{GetStringTable(GuildStatusUI10, earlier.style_name, style.unlock_info.style_lv)}</color>");
        view.descriptionLabel.Value = string.Join("\n\n", lines);
        view.chooseButton.Object.Active = guild.IsLeading;
        view.chooseButton.Interactable = isKnown && enabled.Length == 0 && guild.Info.deliveryPoint >= (long)style.base_cost * style.min_day;
    }

    IEnumerator Choose(GuildStyleElement style)
    {
        var chosen = 0;
        var result = GAMEAPIRESULT_FAIL;
        var days = Enumerable.Range(style.min_day, style.max_day - style.min_day + 1)
            .Where(day => guild.Info.deliveryPoint >= (long)style.base_cost * day).ToArray();
        yield return SelectValueDialog.Create((index, isYes) => chosen = isYes ? days[index] : 0, style.style_name, GetStringTable(GuildStatusUI11),
            days.Select(day => GetStringTable(GuildStatusUI3, day, $"{style.base_cost * day:#,0}")));
        if (chosen == 0)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildStyleUseStart(reply => result = reply.result, style.style_no, chosen));
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.SatusUp);
        yield return OkDialog.Create(null, style.style_name, GuildRefusal.Text(result, GetStringTable(result == GAMEAPIRESULT_OK ? GuildStatusUI1 : GuildStatusUI6)));
        yield return Load();
        // The pressed button cannot be pressed again until the tradition ends.
        CanvasManager.instance.LeadTo(chosenBar?.button);
    }
}
