// What sieges say that has no key of its own.
public static partial class StringTable
{
    public static string
        SiegeNoMore = "", FortGuards = "", FortGatesOpen = "", FortGuardianReturns = "", FortGuardianPrice = "", FortGuardianComes = "", FortChestIsEmpty = "";
}
