/// <summary>Names the person or thing that the key for talking would address. A click on it does the same.</summary>
public sealed class TalkHint : Component, IPointerClick
{
    const double Interval = 0.2;

    [Bound] Text personText = null!;

    NPCController? _person;
    double _next;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && FindPartner() is { } person)
            PlayerController.inst.Talk(person);
    }

    protected override void OnUpdate()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + Interval;
        var person = FindPartner();
        (this.GroupState.Alpha, this.GroupState.BlocksInput) = (person is null ? 0 : 1, person is not null);
        if (person is null || person == _person)
            return;
        _person = person;
        personText.Value = string.Format(person.isObjNPC ? StringTable.KeysUI4 : StringTable.KeysUI3, person.NpcElement.name);
    }

    static NPCController? FindPartner() =>
        PlayerController.inst is { isDead: false } player && !SceneManager.invalidGamePlay && UIManager.inst.mainUI is { controlPadEnable: true }
            ? player.FindTalkPartner() : null;
}
