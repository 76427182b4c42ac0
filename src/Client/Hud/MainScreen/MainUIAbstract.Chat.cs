namespace GELM;

// Greys out the chat buttons while the player cannot write in the current chat channel, and makes room for the dialog of dead players.
public partial class MainUIAbstract
{
    /// <summary>
    /// Width of the chat beside the dialog of dead players. There is no room for the filter buttons then, but the player can still read whether
    /// somebody comes to help.
    /// </summary>
    const float WidthBesideDialog = 556;

    /// <summary>Usual width of the chat while it is narrower; otherwise null.</summary>
    float? _chatWidth;

    static ChatDatas Lines => Game.chatDatas;

    public void Chat_OnChatRemarkTypeChanged(ChatType chatType)
    {
        _chatMenuPanel.OnRemarkTypeChanged(chatType);
        Chat_SetupBlackout(chatType);
    }

    public void Chat_OnChangeBlackout(ChatType chatType, bool isBlackout) => Chat_SetupBlackout(chatType, isBlackout);
    public void Chat_OnUpdatePlayerStatus(PlayerStatus status, bool isNewSet) => Chat_SetupBlackout(Lines.remarkType);
    public void Chat_OnRemarkChangedFixedChat(bool fixedChatRemarkEnable) => Chat_SetupBlackout(Lines.remarkType, null, fixedChatRemarkEnable);

    public void Chat_SetupBlackout(ChatType chatType, bool? isBlackout = null, bool? fixedChatRemarkEnable = null)
    {
        if (!GameSystem.inst.Exists() || chatType != Lines.remarkType)
            return;
        var isDark = isBlackout ?? Lines.IsBlackout(chatType);
        _chatMenuPanel.OnChangeSayButtonBlackout(isDark);
        _chatMenuPanel.OnFixedRemarkEnableChanged(!isDark && (fixedChatRemarkEnable ?? Game.fixedChatManager.remarkEnable));
    }

    protected override void OnUpdate()
    {
        if (isLeaving ? _chatWidth is not null || !CoversDialog() : _chatWidth is null)
            return;
        var panel = chatLog.logDrawerControl.contentRectTra;
        var width = _chatWidth ?? WidthBesideDialog;
        _chatWidth = isLeaving ? panel.Width : null;
        panel.SizeDelta = panel.SizeDelta with { X = width };
        _chatFilter.Object.Active = !isLeaving;
    }

    // Only a chat that the player has enlarged reaches the dialog in the layout for computers.
    bool CoversDialog()
    {
        if (NetManager.inst.returnHomeDialog!.Object.GetBelow<TitledFrame>() is not { } dialog)
            return false;
        var (min, max) = ScreenSpace.AreaOf(chatLog.logDrawerControl.contentRectTra, CanvasManager.instance.uiCamera);
        var (from, to) = ScreenSpace.AreaOf(dialog.Object.Rect, CanvasManager.instance.uiCamera);
        return min.X < to.X && max.X > from.X && min.Y < to.Y && max.Y > from.Y;
    }

    void FollowChat()
    {
        chatLog.OnLogChanged(Lines.displayDatas);
        Follow(chatLog.onClickLog, Chat.OpenDetail);
        Follow(Lines.onLogAdded, chatLog.OnAddLog);
        Follow(Lines.onLogAdded, line =>
        {
            if (!UIManager.MainUIVisible || !chatLog.logDrawerControl.isOpen)
                Chat.PopUpChatLog(line);
        });
        Follow(Lines.onLogRemoved, chatLog.OnRemoveLog);
        Follow(Lines.onDispLogChanged, chatLog.OnLogChanged);
        Follow(Lines.onLogTranslation, chatLog.UpdateMessage);
        chatLog.detailLogButton.Object.Active = MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.CHAT_LOG);
        Follow(chatLog.detailLogButton.OnClick, () => MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CHAT_LOG));

        _chatFilter.OnFliterSetted(Lines.displayBitMask);
        Follow(Lines.onChatDispTypeChanged, _chatFilter.OnFilterChanged);
        Follow(Lines.onChatDispTypeSet, _chatFilter.OnFliterSetted);

        Follow(_chatMenuPanel.onRemark, Game.remark_window.OpenWindow);
        Follow(_chatMenuPanel.onRemarkTypeSelect, Lines.SetRemarkType);
        Follow(_chatMenuPanel.onFixedRemark, Game.fixedChatManager.Remark);
        _chatMenuPanel.remarkEnableCheckFunc = Lines.remarkTypeDisableChecker.Check;

        Follow(Lines.onChatRemarkTypeChanged, Chat_OnChatRemarkTypeChanged);
        Follow(Lines.onChangeBlackout, Chat_OnChangeBlackout);
        Follow(Game.fixedChatManager.onRemarkChanged, Chat_OnRemarkChangedFixedChat);
        Follow(Game.fixedChatMessageList.onEdited, _chatMenuPanel.OnFixedChatEdited);
        Chat_OnChatRemarkTypeChanged(Lines.remarkType);
        _chatMenuPanel.OnFixedChatEdited(Game.fixedChatMessageList.data);
    }
}
