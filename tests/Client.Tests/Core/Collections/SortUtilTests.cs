/*
 * Checks the sort helpers: conversion between sort types and their titles, and sorting lists in
 * place by a key. The constructor fills the title texts first, because the title functions look
 * them up.
 */
using static Morvik.SortUtil;

public class SortUtilTests : GameTest
{
    public SortUtilTests()
    {
        for (var i = 1; i <= 14; i++)
            StringTable.SetStringTable(StringTable.GetDefined($"SortName{i}"), $"title {i}");
    }

    [Fact]
    public void SortTitlesAndSortTypesConvertToEachOther()
    {
        // An undefined type such as 99 is left out of a list of titles, whereas a single undefined
        // type falls back to the default title.
        Assert.Equal(["title 4", "title 1"], SortTitles([SortType.LvDesc, (SortType)99, SortType.Default]));
        Assert.Equal("title 1", SortTitle((SortType)(-1)));
        Assert.Equal(SortType.RareAsc, SortTitle("title 9"));
        // Titles are compared with case, so an unknown spelling gives Default.
        Assert.Equal(SortType.Default, SortTitle("Title 9"));
    }

    [Fact]
    public void ListsAreSortedInPlaceByKey()
    {
        int[] numbers = [5, 9, 5, 1];
        SortNumberDesc(numbers, number => number, true);
        Assert.Equal([9, 5, 5, 1], numbers);
        SortNumberAsc(numbers, number => number, true);
        Assert.Equal([1, 5, 5, 9], numbers);

        List<string?> names = ["b", null, "a", "B"];
        SortString(names, name => name);
        Assert.Equal([null, "a", "b", "B"], names);

        List<DateTime> dates = [new(2027, 5, 1), new(2027, 5, 3), new(2027, 5, 2)];
        SortDateAsc(dates, date => date);
        // For dates, Asc puts the latest first and Desc the earliest, the reverse of the number
        // sorts.
        Assert.Equal([3, 2, 1], dates.Select(date => date.Day));
        SortDateDesc(dates, date => date);
        Assert.Equal([1, 2, 3], dates.Select(date => date.Day));
    }

    [Fact]
    public void ComparisonFunctionWorksAsComparer() =>
        Assert.Equal([3, 2, 1], new SortedSet<int>([1, 2, 3], new MyFunctorComparer<int>((a, b) => b - a)));
}
