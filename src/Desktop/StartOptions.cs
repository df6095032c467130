using System.Globalization;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Desktop.Workshop;
using Kestrava.Trials;

namespace Kestrava.Desktop;

/// <summary>What can be said on the command line.</summary>
public sealed class StartOptions
{
    public const string Usage = """
        Kestrava
          --country NAME     start a new game with this country, named or by its number
          --period YEAR      start that game in 2025 (the default), 1990 or 1960
          --seed NUMBER      repeat the chances of an earlier game
          --save FILE        go on with this saved game
          --data-dir FOLDER  keep saves and settings there
          --act COUNTRY:ACT  for developers: let this country act on the player once the game runs,
                             by an offer, ultimatum, peace, war or spy
          --gallery NAME     for developers: open one view over a ready-made state
          --tool NAME        for developers: open a tool
          --picture FILE     for developers: write a picture of the window and end
        """;

    private const bool IsDebugBuild =
#if DEBUG
        true;
#else
        false;
#endif

    private bool _isFolderChosen;

    public int Period { get; private set; } = 2025;

    public string? Country { get; private set; }

    public string? Save { get; private set; }

    public int? Seed { get; private set; }

    /// <summary>The gallery and the tools stay away from the player's own games, and so does what a developer tries.</summary>
    public string? DataFolder
    {
        get => field ?? (Trial is null ? null : Path.Combine(Path.GetTempPath(), $"Kestrava {Trial}"));
        private set
        {
            field = value;
            _isFolderChosen = true;
        }
    }

    /// <summary>Somebody will come back to the files. Mere trials may run beside each other in one folder.</summary>
    public bool IsForKeeps => Trial is null || _isFolderChosen;

    public (string Country, ForeignActType Type)? ForeignAct { get; private set; }

    public string? Gallery { get; private set; }

    public string? Tool { get; private set; }

    public string? Picture { get; private set; }

    private string? Trial =>
        Gallery is not null ? "gallery"
        : Tool is not null ? "tools"
        : IsDebugBuild && (Country ?? Save) is not null ? "debug"
        : null;

    /// <summary>Reads the arguments; what makes no sense is said in one line instead.</summary>
    public static StartOptions? Parse(IReadOnlyList<string> arguments, out string error)
    {
        var options = new StartOptions();
        error = "";
        for (var i = 0; i < arguments.Count; i += 2)
        {
            var name = arguments[i];
            error = i + 1 < arguments.Count ? options.Take(name, arguments[i + 1]) : $"{name} needs a value.";
            if (error.Length > 0)
                return null;
        }
        return options;
    }

    private string Take(string name, string value)
    {
        switch (name)
        {
            case "--period" when value is "2025" or "1990" or "1960":
                Period = int.Parse(value, CultureInfo.InvariantCulture);
                return "";
            case "--country":
                Country = value;
                return "";
            case "--save":
                Save = value;
                return "";
            case "--seed" when int.TryParse(value, CultureInfo.InvariantCulture, out var seed):
                Seed = seed;
                return "";
            case "--data-dir":
                DataFolder = value;
                return "";
            case "--act" when value.Split(':') is [var country, var act] && Enum.TryParse<ForeignActType>(act, ignoreCase: true, out var type) && Enum.IsDefined(type):
                ForeignAct = (country, type);
                return "";
            case "--gallery" when Exhibits.Has(value):
                Gallery = value;
                return "";
            case "--gallery":
                return $"There is no \"{value}\" in the gallery, only: {string.Join(", ", Exhibits.Names)}.";
            case "--tool" when ToolBench.Has(value):
                Tool = value;
                return "";
            case "--tool":
                return $"There is no tool \"{value}\", only: {string.Join(", ", ToolBench.Names)}.";
            case "--picture":
                Picture = value;
                return "";
            case "--period" or "--seed" or "--act":
                return $"\"{value}\" is no value for {name}.";
            default:
                return $"{name} is unknown.";
        }
    }
}
