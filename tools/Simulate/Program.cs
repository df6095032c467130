using Kestrava.Simulate;

var commands = new Dictionary<string, Func<string[], int>>
{
    ["cheat"] = CheatCommand.Run,
    ["check-data"] = _ => CheckDataCommand.Run(),
    ["diplomacy"] = DiplomacyCommand.Run,
    ["map"] = _ => MapCommand.Run(),
    ["missions"] = MissionsCommand.Run,
    ["play"] = PlayCommand.Run,
    ["saves"] = SavesCommand.Run,
    ["tactics"] = TacticsCommand.Run,
    ["tutorial"] = TutorialCommand.Run,
};
if (args.Length > 0 && commands.TryGetValue(args[0], out var command))
    return command(args[1..]);
Console.Error.WriteLine($"Usage: Simulate <command>, one of: {string.Join(", ", commands.Keys)}");
return 2;
