/*
 * Refills a list with pooled bars and turns on the row whose key was chosen last, or else the
 * first one.
 */
namespace GELM;

/// <summary>A list of choices that can be refilled. The chosen row stays chosen as long as it exists.</summary>
sealed class GuildGuardianChoices<TBar>(ScrollView list, string template, Func<TBar, Toggle> toggleOf, Selectable button) where TBar : Component
{
    readonly PartPool<TBar> bars = new(() => UIUtil.CreateUI<TBar>(template, list.Content!.Object));
    long chosen;

    public void Show<T>(IReadOnlyList<T> items, Func<T, long> keyOf, Action<TBar, T> fill, Action<T> choose)
    {
        list.Get<ToggleGroup>()!.SwitchAllOff(raises: false);
        bars.Clear();
        Toggle? next = null;
        foreach (var item in items)
        {
            var bar = bars.Next();
            fill(bar, item);
            var toggle = toggleOf(bar);
            // A reused bar still carries the handler of its earlier item.
            toggle.OnValueChanged.Clear();
            toggle.MakeChoice(list, () =>
            {
                chosen = keyOf(item);
                choose(item);
            }, button);
            // With keys 5, 7 and 9 and 7 chosen, next is first 5, then 7, and stays there.
            if (next is null || keyOf(item) == chosen)
                next = toggle;
        }
        next?.IsOn = true;
    }
}
