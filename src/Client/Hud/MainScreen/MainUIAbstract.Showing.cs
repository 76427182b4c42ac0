/*
 * Switches the whole main screen or single parts of it on and off. Setting active also sets the
 * touch screen, the skills and the stick, so it overwrites values given to them one by one before.
 * In contrast, visible changes only the opacity and interactable only the input, and both leave
 * the objects active. The layouts take part through ShowParts and ShowChatMenu.
 */
namespace GELM;

public partial class MainUIAbstract
{
    bool _active = true, _mainMenuActive = true;

    public virtual bool active
    {
        get => _active;
        set
        {
            // Restarts the time only on a change from hidden to shown; setting true twice leaves
            // it alone.
            if (value && !_active)
                _inFrontSince = Clock.Now;
            _active = value;
            ShowParts(value);
            touchScreenActive = value;
            skillActive = value;
            stickActive = value;
            if (!value)
                _statusEffectDescView.Object.Active = false;
        }
    }

    public bool visible
    {
        get => this.GroupState.Alpha > 0;
        set => this.GroupState.Alpha = value ? 1 : 0;
    }

    /// <summary>Whether this screen receives clicks. If not, they reach the objects behind it.</summary>
    public bool interactable
    {
        get => this.GroupState.BlocksInput;
        set
        {
            this.GroupState.BlocksInput = value;
            // The touch screen has a group state of its own, which has to follow that of the
            // screen.
            _controlPad.touchScreen.GroupState.BlocksInput = value;
        }
    }

    public bool pvpPanelActive
    {
        get => _pvControllerRoot.Active;
        set
        {
            _pvControllerRoot.Active = value;
            // Two other groups of objects are switched the opposite way, so they give way to the
            // panel.
            _ignorePVPRoot.Active = !value;
            shortcutMenuPanel.ignorePvPRoot.Active = !value;
        }
    }

    public bool menuActive
    {
        get => mainMenuPanel.Object.Active;
        set => mainMenuPanel.Object.Active = value;
    }

    /// <summary>
    /// Returns the last value set here and not what is on display, because menuActive can switch
    /// mainMenuPanel on its own.
    /// </summary>
    public bool mainMenuActive
    {
        get => _mainMenuActive;
        set
        {
            _mainMenuActive = value;
            shortcutMenuPanel.Object.Active = value;
            mainMenuPanel.Object.Active = value;
        }
    }

    public bool chatActive
    {
        get => chatLog.Object.Parent!.Active;
        set
        {
            chatLog.Object.Parent!.Active = value;
            ShowChatMenu(value);
        }
    }

    public bool skillActive
    {
        get => _controlPad.skillRoot.Active;
        set => _controlPad.skillRoot.Active = value;
    }

    public bool stickActive
    {
        get => _controlPad.touchStick.Object.Active;
        set => _controlPad.touchStick.Object.Active = value;
    }

    public bool touchScreenActive
    {
        get => _controlPad.touchScreen.Object.Active;
        set => _controlPad.touchScreen.Object.Active = value;
    }

    public bool controlPadEnable
    {
        get => _controlPad.inputEnable;
        set => _controlPad.inputEnable = value;
    }

    /// <summary>Shows or hides the parts of the main screen that exist in only one of its layouts (touch or desktop).</summary>
    protected abstract void ShowParts(bool isShown);

    /// <summary>Tells the menu whether the chat is shown.</summary>
    protected abstract void ShowChatMenu(bool isShown);
}
