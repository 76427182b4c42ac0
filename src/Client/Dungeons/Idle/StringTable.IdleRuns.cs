// Texts about "While you sleep" runs that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    public static string BackFromBelow = "", WhatHeBrought = "", NoRunToday = "";
}
