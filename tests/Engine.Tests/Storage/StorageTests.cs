/*
 * Checks what the engine writes to the player's folder: preferences, record files, the lock on the
 * folder, logs and the JSON beneath them. Most tests write something, spoil or reread it, and then
 * name the errors they expect, since EngineTest fails on any other. The private records at the end
 * exist to give the JSON writer each kind of field.
 */
using System.Globalization;

namespace Kestrava.Engine.Tests;

public sealed class StorageTests : EngineTest
{
    private string PreferencesFile => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void Preferences_come_back_after_a_restart()
    {
        Preferences.SetInt("Language", 9);
        Preferences.SetFloat("volume", 0.3f);
        Preferences.SetString("PlayerName", "Ünal \"Q\"");
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        // No Flush here: one frame of the loop has to be enough to save.
        GameLoop.Step();
        Preferences.Reload();

        Assert.Equal(9, Preferences.GetInt("Language"));
        Assert.Equal(0.3f, Preferences.GetFloat("volume"));
        Assert.Equal("Ünal \"Q\"", Preferences.GetString("PlayerName"));
        Assert.False(Preferences.Has("gone"));
        Assert.Equal(5, Preferences.GetInt("never", 5));
    }

    [Fact]
    public void Unreadable_preferences_are_kept_aside()
    {
        File.WriteAllText(PreferencesFile, "{ \"Language\": ");
        // The file was written after EngineTest had called Reload, so it has to be read at the
        // first question. The fallback 3 is the answer when reading fails.
        Assert.Equal(3, Preferences.GetInt("Language", 3));
        Assert.Equal("{ \"Language\": ", File.ReadAllText(PreferencesFile + ".broken"));
        ExpectErrors("preferences could not be read");
    }

    [Theory]
    [InlineData("null", 3, "preferences could not be read")]
    [InlineData("[]", 3, "preferences could not be read")]
    [InlineData("{ \"Language\": 4, \"Language\": 9 }", 9)]
    public void Odd_preferences_do_not_stop_the_game(string content, int language, params string[] errors)
    {
        File.WriteAllText(PreferencesFile, content);
        Assert.Equal(language, Preferences.GetInt("Language", 3));
        // After a bad file the preferences must still take new values and save them.
        Preferences.SetInt("Language", 5);
        Preferences.Flush();
        Preferences.Reload();
        Assert.Equal(5, Preferences.GetInt("Language"));
        ExpectErrors(errors);
    }

    [Fact]
    public void A_file_that_another_program_holds_is_neither_set_aside_nor_written_over()
    {
        var path = Path.Combine(Folder, "inner.json");
        RecordFile.Write(path, new Inner { Big = 7 });
        using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Null(RecordFile.Read<Inner>(path));
        // The file is free again by now, but the failed read still bars writing, so that defaults
        // can't replace a content nobody has seen.
        Assert.False(RecordFile.Write(path, new Inner { Big = 0 }));
        Assert.Equal(7, RecordFile.Read<Inner>(path)!.Big);
        // Neither a copy set aside nor a temporary file is left.
        Assert.Single(Directory.GetFiles(Folder));
        ExpectErrors("cannot be opened", "could not be written");
    }

    [Fact]
    public void The_players_files_belong_to_one_program_at_a_time()
    {
        using (Folders.Occupy())
            Assert.Null(Folders.Occupy());
        // Disposing of the first hold frees the folder for the next.
        using var next = Folders.Occupy();
        Assert.NotNull(next);
    }

    [Fact]
    public void A_log_counts_the_years_alike_in_every_country()
    {
        var culture = CultureInfo.CurrentCulture;
        // This culture counts years by the Islamic calendar, so a name formatted with it would
        // begin with 14 rather than 20.
        CultureInfo.CurrentCulture = new CultureInfo("ar-SA");
        try
        {
            Log.Open("A run in Riyadh");
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
        Assert.StartsWith($"{Clock.Now.Year}-", Path.GetFileName(Assert.Single(Directory.GetFiles(Path.Combine(Folder, "Logs")))));
    }

    [Fact]
    public void A_log_that_cannot_be_written_harms_nobody()
    {
        var console = Console.Out;
        Log.ToConsole = true;
        // Every line written to the console now throws, yet the error must still reach
        // Log.Written, where EngineTest gathers it.
        Console.SetOut(new FullDisk());
        try
        {
            Guarded.Run(() => throw new InvalidOperationException("a fault"));
        }
        finally
        {
            Console.SetOut(console);
        }
        ExpectErrors("a fault");
    }

    [Fact]
    public void Plain_json_writes_nothing_as_null_and_reads_itself_back()
    {
        var record = new Outer { Name = "Ål", Kind = Kind.Second, Ratio = 0.1f, Numbers = [1, 2], Inner = new Inner { Big = long.MaxValue } };
        var text = PlainJson.Write(record);
        // Missing text becomes "", a missing list [] and a missing record one with its defaults;
        // an enum is written as its number.
        Assert.Equal(
            """{"Name":"Ål","Kind":1,"Ratio":0.1,"Numbers":[1,2],"Inner":{"Big":9223372036854775807,"Text":""},"Absent":{"Big":0,"Text":""},"Empty":[]}""",
            text);

        var back = PlainJson.Read<Outer>(text);
        // The texts are compared, not the records, because what was null comes back empty.
        Assert.Equal(text, PlainJson.Write(back));
        // Unknown names are skipped, while a value of the wrong kind throws.
        Assert.Equal(7, PlainJson.Read<Outer>("""{"Unknown":[1],"Numbers":[7]}""").Numbers![0]);
        Assert.Throws<System.Text.Json.JsonException>(() => PlainJson.Read<Outer>("""{"Numbers":"x"}"""));
    }

    [Fact]
    public void Sparse_records_leave_out_what_reading_gives_anyway()
    {
        // A field is left out when it equals what a new Slot holds. Level 0 is written because the
        // default is 7, and NaN, which JSON can't hold, is written as 0.
        var text = PlainJson.Write(new List<Slot> { new(), new() { Level = 0 }, new() { Rooms = [4], Level = float.NaN } });
        Assert.Equal("""[{},{"Level":0},{"Level":0,"Rooms":[4]}]""", text);
        Assert.Equal([7, 0, 0], PlainJson.Read<List<Slot>>(text).Select(slot => slot.Level));
    }

    [Fact]
    public void An_outline_has_everything_but_the_lists()
    {
        var file = PlainJson.WriteFile(new Outer { Name = "Ål", Numbers = [1, 2], Inner = new Inner { Big = 7 } });
        var outline = PlainJson.ReadOutline<Outer>(file);
        // The nested record is filled, but the list stays null instead of empty, which tells an
        // outline from a full reading.
        Assert.Equal(("Ål", 7, true), (outline.Name, outline.Inner!.Big, outline.Numbers is null));
        Assert.Equal([1, 2], PlainJson.Read<Outer>(file).Numbers!);
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }

    private enum Kind
    {
        First,
        Second,
    }

#pragma warning disable CS0649 // The fields are filled by the reader.
    private sealed class Outer
    {
        public string? Name;
        public Kind Kind;
        public float Ratio;
        public List<int>? Numbers;
        public Inner? Inner;
        public Inner? Absent;
        public string[]? Empty;
    }

    [Sparse]
    private sealed class Slot
    {
        /// <summary>
        /// A default other than 0 shows that the writer compares with a new Slot and not with zero.
        /// </summary>
        public float Level = 7;
        public List<int> Rooms = [];
    }

    private sealed class Inner
    {
        public long Big;
        public string? Text;
    }
}
