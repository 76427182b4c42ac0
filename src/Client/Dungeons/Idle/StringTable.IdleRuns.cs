// What is said of runs while the player does something else, and has no key of its own.
public static partial class StringTable
{
    public static string BackFromBelow = "", WhatHeBrought = "", NoRunToday = "";
}
