/*
 * Fills a page with one cell for each logged chat line and hides the cells whose type is switched
 * off. Create builds the page and its window, then calls Begin, which reads the stored filters,
 * adds the existing lines and follows the log for later changes. The two dictionaries carry the
 * state: one says which types are on, the other which type each cell has. ReDisplay applies the
 * first to the second and must run after a filter changes.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the whole chat log. Its filters also apply to the chat on the main screen.</summary>
public sealed class ChatLogController : FrameContentViewControllerAbstract
{
    /// <summary>
    /// The order here is the order of the buttons in the pull-down menu.
    /// </summary>
    static readonly (ChatType type, TableData name)[] Filters =
    [
        (ChatType.SAY, ChatWindowUI3), (ChatType.GUILD, RenewalMainUI16), (ChatType.ALLIANCE, RenewalMainUI40), (ChatType.SHOUT, RenewalMainUI38),
        (ChatType.PARTY, RenewalMainUI15), (ChatType.WHIS, RenewalMainUI39), (ChatType.CHAT_ROOM, RenewalMainUI41), (ChatType.WORLD, RenewalMainUI50),
        (ChatType.SYSTEM, ChatWindowUI8),
    ];

    public Dictionary<ChatType, bool> filterDictionary { get; } = [];
    public Dictionary<ChatDetailLogCell, ChatTypeInfo> typedCellDictionary { get; } = [];
    public ChatLogContentView contentView => Get<ChatLogContentView>()!;

    static ChatDatas Lines => GameSystem.inst.chatDatas;

    /// <summary>
    /// Needs both the switch in the game's constants and a supported interface language.
    /// </summary>
    static bool CanTranslate => GlobalResources.instance.constData.enableChatTranslate && GameConstants.GetEnableTranslateLanguage(false, uiLanguageType);

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CHAT_LOG, () => Create().Object);

    public static FrameWindowSingleView Create()
    {
        var page = UIUtil.CreateUI<ChatLogContentView>("GELM/ChatWindow/ChatLogContentView");
        var controller = page.Object.GetOrAdd<ChatLogController>();
        var window = FrameWindowSingleView.Create(GetStringTable(SubMenuUI5), page, null);
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        controller.Begin();
        return window;
    }

    /// <summary>
    /// Also false for a type that has no ChatTypeInfo.
    /// </summary>
    public static bool IsChatTypeEnable(ChatType type) => ChatTypeInfo.GetChatTypeInfo(type) is { } info && Lines.TypeEnabled(info.maslBit);

    public void AddLog(ChatElement line)
    {
        var cell = contentView.AddCell();
        cell.UpdateContent(line);
        // Lines without a player and the player's own lines open no profile. The button itself
        // stays clickable in both cases.
        cell.profileButton.OnClick.Add(() =>
        {
            if (line.character_id > 0 && line.character_id != PlayerController.inst?.playerNo)
                ProfileWindowController.Create(line.character_id, navi: frameWindowController.frameWindowNavigation).spokenLine = line.message;
        });
        cell.translationButton.Object.Active = CanTranslate && line.character_id != PlayerController.inst?.playerNo;
        cell.translationButton.OnClick.Add(() => StartTask(TranslationMessageInternal(cell)));
        typedCellDictionary[cell] = line.chat_type;
        cell.Object.Active = IsShown(line.chat_type);
        // This can only hide the text for an empty log, never show it again. ReDisplay does that.
        contentView.noneText.Object.Active &= !cell.Object.Active;
    }

    public void ReDisplay()
    {
        foreach (var (cell, info) in typedCellDictionary)
            cell.Object.Active = IsShown(info);
        contentView.noneText.Object.Active = !typedCellDictionary.Values.Any(IsShown);
    }

    /// <summary>
    /// Flips the filter, stores the new value here and passes it on to the chat data. The type must
    /// already have an entry, since reading a missing key throws; Begin makes one for each type in
    /// Filters.
    /// </summary>
    public void SetFilter(ChatType type) => Lines.DispChange(type, filterDictionary[type] = !filterDictionary[type]);

    /// <summary>
    /// The filters are read before the lines are added, because IsShown takes a type without an
    /// entry as switched on. New lines are followed only after the existing ones have been added.
    /// </summary>
    void Begin()
    {
        foreach (var (type, name) in Filters)
        {
            // The entry is made even if the world chat gets no button, so its lines still obey the
            // stored setting.
            filterDictionary[type] = IsChatTypeEnable(type);
            if (type != ChatType.WORLD || ChatFilter.HasWorldChat)
                contentView.pullDownMenu.AddContent(type, GetStringTable(name), filterDictionary[type]);
        }
        var screen = CanvasManager.instance.canvas.Object.Rect;
        contentView.pullDownMenu.SetModalCollider(screen.OffsetMin, screen.OffsetMax, screen.Position);
        // SetFilter comes first, because ReDisplay reads the value it has just changed.
        contentView.pullDownMenu.OnClickBar += type =>
        {
            SetFilter((ChatType)type!);
            ReDisplay();
        };
        foreach (var line in Lines.allLogDatas)
            AddLog(line);
        // AddLog never runs for an empty log, so this call is what shows the text for it.
        ReDisplay();
        Follow(Lines.onLogAdded, AddLog);
        Follow(Lines.onDispLogChanged, _ => RemoveForgotten());
        // Scrolls to the newest line, which is the last one.
        this.DoNextFrame(() => contentView.scrollView.VerticalNormalizedPosition = 0);
    }

    // Removes all lines of players who are blocked while the log is open.
    void RemoveForgotten()
    {
        HashSet<ChatElement> known = [.. Lines.allLogDatas];
        // The cells are copied to an array first, because the loop removes entries from the
        // dictionary it would otherwise be reading.
        foreach (var cell in typedCellDictionary.Keys.Where(cell => !known.Contains(cell.chatElement)).ToArray())
        {
            typedCellDictionary.Remove(cell);
            cell.Object.Destroy();
        }
        ReDisplay();
    }

    // Chat lines of a type for which there is no filter button are always shown.
    bool IsShown(ChatTypeInfo info) => filterDictionary.GetValueOrDefault(info.type, true);

    /// <summary>
    /// The first click loads the translation and shows it, the second hides it, and the third shows
    /// it again without a request, because the text is kept in the chat line.
    /// </summary>
    IEnumerator TranslationMessageInternal(ChatDetailLogCell cell)
    {
        const string key = "TranslationMessage";
        // Only one translation runs at a time on this page. Clicks on other lines are ignored
        // meanwhile, and the block ends with this coroutine, on the early exit too.
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var line = cell.chatElement;
        if (line.translationMessage.Length == 0)
            yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<TranslateUpResponsePacket>(reply =>
            {
                if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
                    line.translationMessage = Markup.Escape(reply.transText ?? "");
            }, new TranslateRequestPacket(ZovAuthService.ToLanguageTypeForZovAuth(chatLanguageType), Markup.Unescape(line.message))), 1);
        // Still empty means that the request failed or returned no text. The line stays as it was,
        // and the next click tries again.
        if (line.translationMessage.Length == 0)
            yield break;
        line.isShowTranslation = !line.isShowTranslation;
        cell.UpdateContent(line);
        Lines.onLogTranslation.Raise();
    }
}
