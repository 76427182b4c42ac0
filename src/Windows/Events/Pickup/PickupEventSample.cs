/*
 * Registers previews of the event calendar and of the banner list, both filled from the game's own
 * event table. Each sample first sets the level of the shared player object to 30, because the
 * events are adjusted afterwards.
 */
using System.Runtime.CompilerServices;
using GELM.PickupEvent;

/// <summary>Sample data for the window preview: events as an advanced player sees them.</summary>
static class PickupEventSample
{
    const int Far = 30;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EventScheduleContentView>(page =>
        {
            PlayerController.inst.playerStatus.level = Far;
            page.Object.GetOrAdd<EventScheduleContentViewController>().UpdateContent();
        });
        WindowPreview.AddSample<PickupEventListWindow>(window =>
        {
            PlayerController.inst.playerStatus.level = Far;
            window.SetEventInfo(PickupEventListExec.AdjustEventList(GlobalResources.instance.pickupEventData.elements));
        });
    }
}
