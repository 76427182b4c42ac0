using System.Collections;

namespace Morvik.AutoGuide;

// Who lets the character play does not look into the bag, and hears in time that it fills.
public partial class AutoGuidePlayerController
{
    const double LooksEvery = 60;
    const int LittleRoom = 10, HeavyPercent = 90;

    double _nextLook;
    bool _hasToldOfBag;

    void WatchBag()
    {
        if (!IsRunning || Clock.Now < _nextLook)
            return;
        _nextLook = Clock.Now + LooksEvery;
        StartTask(LookIntoBag());
    }

    IEnumerator LookIntoBag()
    {
        InventoryListResponsePacket? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        if (bag is null)
            yield break;
        var weight = bag.inBag.Sum(item => (long)(item.itemElement?.weight ?? 0) * item.itemCount);
        var isFilling = bag.inBagFrameCount - bag.inBag.Length <= LittleRoom || weight * 100 >= (long)Owner.playerStatus.maxWeight * HeavyPercent;
        if (isFilling && !_hasToldOfBag)
            InformTextWindow.ShowText(StringTable.BagFills);
        _hasToldOfBag = isFilling;
    }
}
