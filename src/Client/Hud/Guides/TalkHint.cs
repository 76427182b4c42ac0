using FurnitureControl;
using GuildRoomEdit;

/// <summary>
/// Shows the name of the NPC, object or piece of furniture with which the talk key would interact. A click on the name has the same effect
/// as the key.
/// </summary>
public sealed class TalkHint : Component, IPointerClick
{
    const double Interval = 0.2;

    /// <summary>
    /// Seconds during which clicks are ignored after the name appears. Players click through a conversation at the same spot on the screen,
    /// and would otherwise start the next one.
    /// </summary>
    const double TimeToSee = 0.6;

    [Bound] Text personText = null!;

    object? _meant;
    double _next, _shownAt;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || Clock.Now <= _shownAt + TimeToSee)
            return;
        if (_meant is NPCController person)
            PlayerController.inst.Talk(person);
        else
            FurnitureSensor.Current?.ChooseMarked();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + Interval;
        // While keys or pad are among the icons of the main screen, the talk button leaves these icons instead.
        var isAmongIcons = CanvasManager.instance.isButtonMode && EventSystem.Current?.Selected is not null;
        object? meant = isAmongIcons ? null : FindPartner();
        meant ??= isAmongIcons || SceneManager.invalidGamePlay ? null : FurnitureSensor.Current?.active_furniture;
        if (this.GroupState.Alpha == 0)
            _shownAt = Clock.Now;
        this.GroupState.Alpha = meant is null ? 0 : 1;
        this.GroupState.BlocksInput = meant is not null;
        if (PlayerController.inst is { } player)
            player.namedPartner = (meant as NPCController, Clock.Now);
        if (meant is null || meant == _meant)
            return;
        _meant = meant;
        // The lambda reads the field `_meant` instead of a local variable, because capturing a local variable would allocate memory in
        // every frame.
        personText.Value = StringTable.Compose(() => _meant switch
        {
            NPCController { isObjNPC: false } person => string.Format(StringTable.TalkToSomebody, person.NpcElement.name),
            NPCController thing => string.Format(StringTable.LookAtThing, thing.NpcElement.name),
            _ => string.Format(StringTable.LookAtThing, (_meant as FurnitureObject)?.furniture_element?.name),
        });
    }

    static NPCController? FindPartner() =>
        PlayerController.inst is { isDead: false } player && !SceneManager.invalidGamePlay && UIManager.inst.mainUI is { controlPadEnable: true }
            ? player.FindTalkPartner() : null;
}
