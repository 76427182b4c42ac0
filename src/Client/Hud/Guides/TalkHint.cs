/// <summary>Names the person whom the key for talking would address.</summary>
public sealed class TalkHint : Component
{
    const double Interval = 0.2;

    [Bound] Text personText = null!;

    NPCController? _person;
    double _next;

    protected override void OnUpdate()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + Interval;
        var person = PlayerController.inst is { isDead: false } player && !SceneManager.invalidGamePlay ? player.FindTalkPartner() : null;
        this.GroupState.Alpha = person is null ? 0 : 1;
        if (person is null || person == _person)
            return;
        _person = person;
        personText.Value = string.Format(StringTable.KeysUI3, person.NpcElement.name);
    }
}
