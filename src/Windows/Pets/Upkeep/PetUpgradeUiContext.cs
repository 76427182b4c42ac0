/*
 * Runs the feeding of a pet as a UI context. StartContext must set the pet and navigation before
 * it starts the task, because ExecuteContext reads them.
 */
using System.Collections;
using Equip;

/// <summary>Opens the window for feeding a pet.</summary>
public sealed class PetUpgradeUiContext : UiContext
{
    PetData pet;
    FrameWindowNavigation? navigation;

    public static TaskHandle StartContext(PetData petData, FrameWindowNavigation? navi)
    {
        var context = uiContextObject.Add<PetUpgradeUiContext>();
        context.pet = petData;
        context.navigation = navi;
        return context.StartTask(context.Internal_ExecuteContext());
    }

    /// <summary>
    /// The outcome is dropped here.
    /// </summary>
    protected override IEnumerator ExecuteContext() => EquipUpgradeUtil.PetUpgrade(_ => { }, pet, navigation);
}
