/// <summary>Names the person or thing that the key for talking would address. A click on it does the same.</summary>
public sealed class TalkHint : Component, IPointerClick
{
    const double Interval = 0.2;

    /// <summary>It comes where a talk is clicked on, and must not begin the next one at once.</summary>
    const double TimeToSee = 0.6;

    [Bound] Text personText = null!;

    NPCController? _person;
    double _next, _shownAt;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && Clock.Now > _shownAt + TimeToSee && FindPartner() is { } person)
            PlayerController.inst.Talk(person);
    }

    protected override void OnUpdate()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + Interval;
        var person = FindPartner();
        if (this.GroupState.Alpha == 0)
            _shownAt = Clock.Now;
        (this.GroupState.Alpha, this.GroupState.BlocksInput) = (person is null ? 0 : 1, person is not null);
        if (person is null || person == _person)
            return;
        _person = person;
        personText.Value = StringTable.Compose(() => string.Format(person.isObjNPC ? StringTable.KeysUI4 : StringTable.KeysUI3, person.NpcElement.name));
    }

    static NPCController? FindPartner() =>
        PlayerController.inst is { isDead: false } player && !SceneManager.invalidGamePlay && UIManager.inst.mainUI is { controlPadEnable: true }
            ? player.FindTalkPartner() : null;
}
