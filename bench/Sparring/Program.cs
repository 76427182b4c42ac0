using System.Globalization;
using LocalServer;

// Lets the characters of all job lines fight each other some hundred times in an arena: Sparring [FIELD [LEVEL [OTHER LEVEL [FIGHTS]]]].
// The level 30/7 means level 30 with a job of rank 7, the highest one, and its gear. 30b means the second variants of skills that have two.
// Fights between equals should last 20 to 60 seconds, no attack should take more than a third of the target's health, and each job line
// should win 35 to 65 percent of its fights.
var field = Number(0, 30406);
var fights = Number(3, 200);
var level = args.ElementAtOrDefault(1) ?? "20";
Console.WriteLine("                                         wins    seconds (10 %, half, 90 %)   hardest blow");
for (var line = 0; line < Duels.Lines; line++)
{
    for (var second = line; second < Duels.Lines; second++)
    {
        var one = Strength.Read(line, level);
        var other = Strength.Read(second, args.ElementAtOrDefault(2) ?? level);
        var duels = Duels.Fight(field, one, other, fights);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{one,-18} {other,-18} {duels.Wins,6:0 %} {duels.Shortest,10:0} {duels.Usual,6:0} {duels.Longest,6:0} {duels.HardestBlow,20:0 %}"));
    }
}

int Number(int index, int otherwise) => index < args.Length ? int.Parse(args[index], CultureInfo.InvariantCulture) : otherwise;
