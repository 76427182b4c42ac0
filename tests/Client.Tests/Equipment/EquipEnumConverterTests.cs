/*
 * Checks the conversions between the equipment part enums and the EquipSite and EquipPoint values.
 * The first test takes parts to their site and back by walking the enums themselves, so a newly
 * added entry is checked without a new row. The second pins chosen slots by hand.
 */
using static EquipEnumConverter;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;

public class EquipEnumConverterTests
{
    [Fact]
    public void EquipmentSlotIdsSurviveConversionBothWays()
    {
        // Parts without a site share EquipSite.None, which cannot lead back to each of them, so
        // they are left out of the round trip.
        foreach (var part in Enum.GetValues<EquipParts>().Where(part => EquipPartsToEquipSite(part) != EquipSite.None))
            Assert.Equal(part, EquipSiteToEquipParts(EquipPartsToEquipSite(part)));
        // Max is the one avatar part that does not survive the trip: it comes back as None.
        foreach (var part in Enum.GetValues<AvatarParts>())
            Assert.Equal(part == AvatarParts.Max ? AvatarParts.None : part, EquipSiteToAvatarParts(AvatarPartsToEquipSite(part)));
    }

    // Most equipment slots are converted by their position in the enums. The slots in this test stand at other positions, so they have
    // their own rules.
    [Fact]
    public void EquipmentSlotsWithDifferentEnumPositionsConvertCorrectly()
    {
        Assert.Equal([EquipSite.Accessory9, EquipSite.None, EquipSite.None],
            new[] { EquipParts.JobRing4, EquipParts.ElementAccessory, EquipParts.None }.Select(EquipPartsToEquipSite));
        Assert.Equal([EquipPoint.Belt1, EquipPoint.JobRing4, EquipPoint.Auto, EquipPoint.Auto],
            new[] { EquipParts.Belt1, EquipParts.JobRing4, EquipParts.Jewel, EquipParts.Accessory6 }.Select(EquipPartsToEquipPoint));
        Assert.Equal([EquipPoint.Auto, EquipPoint.AccessoryEx], new[] { AvatarParts.Head, AvatarParts.Accessory5 }.Select(AvatarPartsToEquipPoint));
        // None and JobRing4 both give Accessory5, so a site alone does not tell which of the two
        // it came from.
        Assert.Equal([EquipSite.Accessory5, EquipSite.Accessory6, EquipSite.Accessory5],
            new[] { AccessoryExtendParts.None, AccessoryExtendParts.JobRing1, AccessoryExtendParts.JobRing4 }.Select(AccessoryExtendPartsToEquipSite));
        Assert.Equal(AvatarParts.None, EquipSiteToAvatarParts(EquipSite.Mount));
    }
}
