// What sieges say that has no key of its own.
public static partial class StringTable
{
    public static string
        SiegeNoMore = "", AllianceLeavingQuestion = "", AllianceIsLeft = "", FortGuards = "", FortUnowned = "", FortGatesHold = "", FortGatesOpen = "", FortGatesMended = "",
        FortHeld = "", FortLost = "", FortGuardianReturns = "", FortGuardianPrice = "", FortGuardianComes = "", FortWithoutGuardian = "", FortSeenToByOthers = "", FortChestIsEmpty = "";
}
