/*
 * Checks how a SaveFolder keeps values through damaged, missing, locked, linked or unwritable
 * files. Most tests write with Save, tamper with progress.json or its copy progress.previous.json,
 * and read again with With, where each call is one session that opens and disposes the folder.
 * Tests that need the notices hold a folder open themselves and drain it with NoticesOf. A
 * directory named like a file plus ".new" serves throughout as the obstacle that makes writing
 * that file fail.
 */
using Slipline.Engine.Saving;

namespace Slipline.Engine.Tests.Saving;

public sealed class SaveFolderTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test, so no test sees the
    /// files of another.
    /// </summary>
    private readonly TemporaryFolder _home = new();

    public void Dispose() => _home.Dispose();

    /// <summary>
    /// Inside this class the name File means this method, which is why the framework's class is
    /// written as System.IO.File.
    /// </summary>
    private string File(string name) => Path.Combine(_home.Path, name);

    /// <summary>
    /// The result is computed before the folder is disposed, and the caller gets it only
    /// afterwards. By then the session has ended, so the files can be changed or opened again.
    /// </summary>
    private T With<T>(Func<ValueStore, T> use)
    {
        using var folder = new SaveFolder(_home.Path);
        return use(folder.Open("progress"));
    }

    private void Save(string key, int value) =>
        With(store =>
        {
            store.Set(key, value);
            return 0;
        });

    [Fact]
    public void Values_keep_their_kinds()
    {
        With(store =>
        {
            store.Set("whole", 7);
            store.Set("decimal", 7f);
            store.Set("small", 1.5e-20f);
            store.Set("text", "Ölspur \"7\"\n");
            return 0;
        });
        With(store =>
        {
            Assert.Equal(
                (7, 7f, 1.5e-20f, "Ölspur \"7\"\n"),
                (store.Get("whole", 0), store.Get("decimal", 0f), store.Get("small", 0f), store.Get("text", ""))
            );
            // Reading a value as another kind yields the default given, even for a whole number
            // read as a float. It also moves the value aside, so these reads must come after the
            // correct ones above and before the check below.
            Assert.Equal((-1f, -1, "no"), (store.Get("whole", -1f), store.Get("text", -1), store.Get("decimal", "no")));
            // The 7 that was asked for as a float has left its key, but is still there under
            // "whole.damaged".
            Assert.Equal((false, 7), (store.Has("whole"), store.Get("whole.damaged", 0)));
            return 0;
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"coins\": 12")]
    [InlineData("\0\0\0\0\0\0")]
    [InlineData("[]")]
    public void A_damaged_file_is_kept_aside_and_its_copy_has_everything(string damage)
    {
        Save("coins", 100);
        Save("coins", 200);
        System.IO.File.WriteAllText(File("progress.json"), damage);

        Assert.Equal(200, With(static store => store.Get("coins", 0)));
        Assert.Equal(damage, System.IO.File.ReadAllText(Assert.Single(Directory.GetFiles(_home.Path, "*damaged*"))));
        // A second session must find the value as well, which shows that the repair lasts and was
        // not just made in memory.
        Assert.Equal(200, With(static store => store.Get("coins", 0)));
    }

    [Theory]
    [InlineData("progress.json", "{}")]
    [InlineData("progress.json", """{ "COINS": 7, "quality": 2 }""")]
    [InlineData("progress.previous.json", """{ "quality": 2 }""")]
    public void An_empty_or_foreign_file_takes_no_value_away(string file, string content)
    {
        Save("coins", 100);
        System.IO.File.WriteAllText(File(file), content);
        using var folder = new SaveFolder(_home.Path);
        Assert.Equal(100, folder.Open("progress").Get("coins", 0));
        // In the last case it is the copy that holds foreign content. The coins then come from
        // progress.json, and the same notice is expected.
        Assert.Equal([SaveNotice.RestoredFromCopy], NoticesOf(folder));
    }

    [Fact]
    public void A_linked_file_stays_linked_even_if_it_is_damaged()
    {
        var shared = Directory.CreateDirectory(File("shared")).FullName;
        var target = Path.Combine(shared, "game.json");
        System.IO.File.CreateSymbolicLink(File("progress.json"), Path.Combine("shared", "game.json"));
        Save("coins", 100);
        // The text has arrived in the target, so saving wrote through the link instead of putting
        // a plain file in its place.
        Assert.Contains("100", System.IO.File.ReadAllText(target));

        System.IO.File.WriteAllText(target, "{");
        // This session meets the damaged target, takes the coins from the copy and adds the gems.
        // The target must then hold both again.
        Save("gems", 5);
        Assert.Equal((100, 5), With(static store => (store.Get("coins", 0), store.Get("gems", 0))));
        Assert.Contains("100", System.IO.File.ReadAllText(target));
    }

    [Fact]
    public void Relative_links_count_from_where_their_folders_really_lie()
    {
        Directory.CreateDirectory(File("shelf/saves"));
        Directory.CreateDirectory(File("attic/old"));
        Directory.CreateSymbolicLink(File("data"), File("shelf/saves"));
        Directory.CreateSymbolicLink(File("shelf/box"), File("attic/old"));
        // Seen from shelf/saves, "../box" is shelf/box, which leads to attic/old. The link there
        // goes one folder up from attic/old, so the save ends in attic/game.json. Resolving ".."
        // by text alone would look for a box beside data instead.
        System.IO.File.CreateSymbolicLink(File("shelf/saves/progress.json"), "../box/link.json");
        System.IO.File.CreateSymbolicLink(File("attic/old/link.json"), "../game.json");
        // There is no shelf/lost, and the folder of that name beside the data is not meant.
        System.IO.File.CreateSymbolicLink(File("shelf/saves/settings.json"), "../lost/settings.json");
        var other = Directory.CreateDirectory(File("lost"));
        // Disposing the folder ends the session, so the files are complete before they are
        // checked.
        using (var folder = new SaveFolder(File("data")))
        {
            folder.Open("progress").Set("coins", 100);
            folder.Open("settings").Set("car", 1);
        }
        Assert.Contains("100", System.IO.File.ReadAllText(File("attic/game.json")));
        Assert.Empty(other.GetFiles());
    }

    /// <summary>The second link stands for a file that cannot be overwritten, such as one of another user.</summary>
    [Theory]
    [InlineData("progress.json")]
    [InlineData("progress.json.new")]
    public void A_link_to_itself_is_replaced(string name)
    {
        System.IO.File.CreateSymbolicLink(File(name), File(name));
        Save("coins", 100);
        Assert.Contains("100", System.IO.File.ReadAllText(File("progress.json")));
    }

    [Theory]
    [InlineData("99999999999", "100", 100, SaveNotice.RestoredFromCopy)]
    [InlineData("null", "100", 100, SaveNotice.RestoredFromCopy)]
    [InlineData("null", "1.5", 0, SaveNotice.ValueSetAside)]
    [InlineData("1.5", "1.5", 0, SaveNotice.ValueSetAside)]
    public void A_damaged_value_is_taken_from_the_copy(string coins, string copiedCoins, int expected, SaveNotice notice)
    {
        // The first number does not fit into an int, whose limit is 2147483647, and 1.5 is no
        // whole number. If the copy is unusable too, the value is set aside and the default of 0
        // returned.
        System.IO.File.WriteAllText(File("progress.json"), $$"""{ "coins": {{coins}}, "xp": 2 }""");
        System.IO.File.WriteAllText(File("progress.previous.json"), $$"""{ "coins": {{copiedCoins}}, "xp": 1, "deleted since": 1 }""");
        using var folder = new SaveFolder(_home.Path);
        var store = folder.Open("progress");
        // Only the damaged value comes from the copy: "xp" stays 2 and not 1, and the key that
        // exists only in the copy does not come back. These reads go before the notices, since a
        // wrong kind shows only when a value is asked for.
        Assert.Equal((expected, 2, 0), (store.Get("coins", 0), store.Get("xp", 0), store.Get("deleted since", 0)));
        Assert.Equal([notice], NoticesOf(folder));
    }

    [Fact]
    public void Invalid_bytes_count_as_damage_but_a_byte_order_mark_does_not()
    {
        Save("coins", 100);
        Save("coins", 200);
        // The byte 0xFF never occurs in UTF-8. A lenient decoder would replace it and yield
        // readable JSON with a strange key, and the coins would seem to be missing rather than
        // damaged.
        System.IO.File.WriteAllBytes(File("progress.json"), [.. "{ \"co"u8, 0xFF, .. "ins\": 5 }"u8]);
        Assert.Equal(200, With(static store => store.Get("coins", 0)));

        // Encoding.UTF8 puts a byte order mark at the start here. The 300 must come from this file
        // and not the 200 from the copy.
        System.IO.File.WriteAllText(File("progress.json"), """{ "coins": 300 }""", System.Text.Encoding.UTF8);
        Assert.Equal(300, With(static store => store.Get("coins", 0)));
    }

    [Fact]
    public void An_unreadable_value_does_not_affect_the_others()
    {
        // The comma after the last value is deliberate too: it must not make the whole file count
        // as damaged.
        System.IO.File.WriteAllText(File("progress.json"), """{ "coins": { "a": [1, 2] }, "gems": 99999999999, "xp": 5, }""");
        With(static store =>
        {
            Assert.Equal((0, 0, 5), (store.Get("coins", 0), store.Get("gems", 0), store.Get("xp", 0)));
            // The value set aside is the JSON text as it stood in the file, readable as a string.
            Assert.Equal("""{ "a": [1, 2] }""", store.Get("coins.damaged", ""));
            return 0;
        });
    }

    [Fact]
    public void No_value_is_lost_when_its_key_is_damaged_again_or_occurs_twice()
    {
        System.IO.File.WriteAllText(
            File("progress.json"),
            """{ "coins": "x", "coins.damaged": 7, "gems": 8, "gems": null, "xp": 1, "xp": 2 }"""
        );
        With(static store =>
        {
            // Of two usable values for a key the later one counts, so "xp" is 2. A later null does
            // not displace the 8.
            Assert.Equal((0, 8, 2), (store.Get("coins", 0), store.Get("gems", 0), store.Get("xp", 0)));
            // The name "coins.damaged" is already taken by 7, so "x" gets the suffix twice instead
            // of overwriting it.
            Assert.Equal((7, "x"), (store.Get("coins.damaged", 0), store.Get("coins.damaged.damaged", "")));
            // The values that lost against their duplicates are set aside in the same way.
            Assert.Equal(("null", 1), (store.Get("gems.damaged", ""), store.Get("xp.damaged", 0)));
            return 0;
        });
    }

    [Fact]
    public void A_failed_write_is_repeated_and_later_stores_wait_for_it()
    {
        using var folder = new SaveFolder(_home.Path);
        var (goods, money) = (folder.Open("settings"), folder.Open("progress"));
        // This first flush creates the files, so progress.json can be read below even though the
        // later save is held back.
        Assert.True(folder.Flush());

        // A folder in place of each new file makes writing fail, as a full disk would.
        Directory.CreateDirectory(File("settings.json.new"));
        Directory.CreateDirectory(File("settings.previous.json.new"));
        goods.Set("car", 1);
        money.Set("coins", 5);
        Assert.False(folder.Flush());
        // Nothing blocks the files of this store. It was held back because the store opened before
        // it failed, so money is not taken for goods that were not saved.
        Assert.DoesNotContain("coins", System.IO.File.ReadAllText(File("progress.json")));

        Directory.Delete(File("settings.json.new"));
        Directory.Delete(File("settings.previous.json.new"));
        // No value was set in the meantime, so the flush itself has to remember and repeat the
        // failed writes of both stores.
        Assert.True(folder.Flush());
        Assert.Contains("coins", System.IO.File.ReadAllText(File("progress.json")));
        Assert.Equal([SaveNotice.CannotSave, SaveNotice.SavedAgain], NoticesOf(folder));
    }

    /// <summary>The first two keep the file from being replaced, the others the copy.</summary>
    [Theory]
    [InlineData("progress.json.new")]
    [InlineData("progress.json")]
    [InlineData("progress.previous.json.new")]
    [InlineData("progress.previous.json")]
    public void One_file_that_cannot_be_written_costs_no_progress_and_is_logged_once(string blocked)
    {
        var logged = new List<string>();
        Log.WrittenInGame += (_, line) => logged.Add(line);
        Save("coins", 100);
        // Deleting a file that does not exist does nothing, which covers the ".new" names. For the
        // other two, the file has to make room for the directory.
        System.IO.File.Delete(File(blocked));
        Directory.CreateDirectory(File(blocked));
        using (var folder = new SaveFolder(_home.Path))
        {
            var (settings, progress) = (folder.Open("settings"), folder.Open("progress"));
            progress.Set("coins", 200);
            settings.Set("quality", 2);
            // One written file of the two is enough for success, so the player gets no notice and
            // only the log tells of it.
            Assert.True(folder.Flush());
            Assert.DoesNotContain(SaveNotice.CannotSave, NoticesOf(folder));
        }
        Assert.Single(logged, static line => line.Contains("cannot be written"));
        Directory.Delete(File(blocked));
        // With "progress.json.new" blocked, progress.json still holds 100 and only the copy has
        // 200. The session must choose the copy here.
        Assert.Equal(200, With(static store => store.Get("coins", 0)));

        // From now on the file counts again, even if the player puts an older one there.
        System.IO.File.WriteAllText(File("progress.json"), """{ "coins": 50 }""");
        // The date of 1970 makes the file far older than the copy, so a plain comparison of times
        // would wrongly bring back 200.
        System.IO.File.SetLastWriteTimeUtc(File("progress.json"), DateTime.UnixEpoch);
        Assert.Equal(50, With(static store => store.Get("coins", 0)));
    }

    [Fact]
    public void A_change_does_not_wait_for_the_file_that_cannot_be_written()
    {
        Directory.CreateDirectory(File("progress.previous.json.new"));
        using var folder = new SaveFolder(_home.Path);
        var progress = folder.Open("progress");
        // The second round makes a change while the copy of the first is still blocked, and this
        // change must reach progress.json too.
        for (var coins = 100; coins <= 200; coins += 100)
        {
            progress.Set("coins", coins);
            // SaveChanges is called again and again until the file shows the number. The file may
            // not exist at first, so that is asked before reading.
            var isSaved = SpinWait.SpinUntil(
                () =>
                {
                    folder.SaveChanges();
                    return System.IO.File.Exists(File("progress.json"))
                        && System.IO.File.ReadAllText(File("progress.json")).Contains($"{coins}");
                },
                TimeSpan.FromSeconds(3)
            );
            Assert.True(isSaved, $"{coins}");
        }
    }

    [Fact]
    public void An_earlier_save_in_place_of_the_file_counts_although_the_copy_was_newer()
    {
        Save("coins", 100);
        var inTheWay = Directory.CreateDirectory(File("progress.json.new"));
        // With progress.json blocked, only the copy receives 200 and progress.json stays at 100.
        Save("coins", 200);
        inTheWay.Delete();
        // The copy was ahead of the file with 100, but this is another file. It counts although
        // its date is older, so a copy's precedence must not carry over to a file put there later.
        System.IO.File.WriteAllText(File("progress.json"), """{ "coins": 50 }""");
        System.IO.File.SetLastWriteTimeUtc(File("progress.json"), DateTime.UnixEpoch);
        Assert.Equal(50, With(static store => store.Get("coins", 0)));
    }

    [Theory]
    [InlineData(-1, 200)]
    [InlineData(1, 50)]
    public void A_copy_marked_by_an_earlier_version_counts_unless_the_file_is_newer(int fileHours, int expected)
    {
        System.IO.File.WriteAllText(File("progress.json"), """{ "coins": 50 }""");
        System.IO.File.SetLastWriteTimeUtc(File("progress.json"), DateTime.UtcNow.AddHours(fileHours));
        // The comment line within the JSON is the mark. The copy is written now, and the file is
        // dated an hour before or after it, so the mark decides in the first case and the time in
        // the second.
        System.IO.File.WriteAllText(
            File("progress.previous.json"),
            """
            { "coins": 200 }
            // Newer than the file of which this is the copy.
            """
        );
        Assert.Equal(expected, With(static store => store.Get("coins", 0)));
    }

    [Fact]
    public void A_folder_deleted_during_the_game_is_made_again_with_every_store()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows keeps the folder of a running game.");
        var path = File("data");
        using (var folder = new SaveFolder(path))
        {
            folder.Open("settings").Set("car", 1);
            var progress = folder.Open("progress");
            for (var coins = 100; coins <= 200; coins += 100)
            {
                progress.Set("coins", coins);
                // In the second round the folder is gone, so this flush succeeds only if it makes
                // the folder again.
                Assert.True(folder.Flush());
                Directory.Delete(path, recursive: true);
            }
            // Nothing has changed since the last flush, yet both stores must be written again
            // because their folder was deleted.
            Assert.True(folder.Flush());
            // The folder made again must still belong to this session, so a second SaveFolder on
            // it is refused.
            Assert.Throws<UserFacingException>(() => new SaveFolder(path));
        }
        using var next = new SaveFolder(path);
        // The car was set before the first deletion and never again, so it is here only if
        // unchanged stores are written too.
        Assert.Equal((1, 200), (next.Open("settings").Get("car", 0), next.Open("progress").Get("coins", 0)));
    }

    /// <summary>
    /// What Stage can make of either file before a session. It is public because the signature of a
    /// public test method uses it.
    /// </summary>
    public enum FileState
    {
        Good,
        Damaged,
        Missing,

        /// <summary>Good, but cannot be replaced.</summary>
        Fixed,

        /// <summary>Damaged, and cannot be replaced or renamed, as in a folder without the right to write.</summary>
        FixedDamaged,
    }

    /// <summary>
    /// The rows cover all 25 pairs. Coins survive if either file is Good or Fixed, and come with
    /// RestoredFromCopy if only the copy is. Lost needs a damaged file and no good one, so two
    /// missing files are just a new game. CannotSave appears only if neither file can be replaced.
    /// </summary>
    [Theory]
    [InlineData(FileState.Good, FileState.Good, 100)]
    [InlineData(FileState.Good, FileState.Damaged, 100)]
    [InlineData(FileState.Good, FileState.Missing, 100)]
    [InlineData(FileState.Good, FileState.Fixed, 100)]
    [InlineData(FileState.Good, FileState.FixedDamaged, 100)]
    [InlineData(FileState.Damaged, FileState.Good, 100, SaveNotice.RestoredFromCopy)]
    [InlineData(FileState.Damaged, FileState.Damaged, 0, SaveNotice.Lost)]
    [InlineData(FileState.Damaged, FileState.Missing, 0, SaveNotice.Lost)]
    [InlineData(FileState.Damaged, FileState.Fixed, 100, SaveNotice.RestoredFromCopy)]
    [InlineData(FileState.Damaged, FileState.FixedDamaged, 0, SaveNotice.Lost)]
    [InlineData(FileState.Missing, FileState.Good, 100, SaveNotice.RestoredFromCopy)]
    [InlineData(FileState.Missing, FileState.Damaged, 0, SaveNotice.Lost)]
    [InlineData(FileState.Missing, FileState.Missing, 0)]
    [InlineData(FileState.Missing, FileState.Fixed, 100, SaveNotice.RestoredFromCopy)]
    [InlineData(FileState.Missing, FileState.FixedDamaged, 0, SaveNotice.Lost)]
    [InlineData(FileState.Fixed, FileState.Good, 100)]
    [InlineData(FileState.Fixed, FileState.Damaged, 100)]
    [InlineData(FileState.Fixed, FileState.Missing, 100)]
    [InlineData(FileState.Fixed, FileState.Fixed, 100, SaveNotice.CannotSave)]
    [InlineData(FileState.Fixed, FileState.FixedDamaged, 100, SaveNotice.CannotSave)]
    [InlineData(FileState.FixedDamaged, FileState.Good, 100, SaveNotice.RestoredFromCopy)]
    [InlineData(FileState.FixedDamaged, FileState.Damaged, 0, SaveNotice.Lost)]
    [InlineData(FileState.FixedDamaged, FileState.Missing, 0, SaveNotice.Lost)]
    [InlineData(FileState.FixedDamaged, FileState.Fixed, 100, SaveNotice.RestoredFromCopy, SaveNotice.CannotSave)]
    [InlineData(FileState.FixedDamaged, FileState.FixedDamaged, 0, SaveNotice.Lost, SaveNotice.CannotSave)]
    public void Progress_is_kept_whatever_has_happened_to_the_two_files(
        FileState latest,
        FileState copy,
        int coins,
        params SaveNotice[] notices
    )
    {
        // A file with such a long name cannot be renamed to a longer one.
        var longName = new string('x', 235);
        // Leaves both files good, and Stage then changes each one as the case demands.
        Save("coins", 100);
        Stage("progress.json", latest, longName + "1.json");
        Stage("progress.previous.json", copy, longName + "2.json");
        var canSave = !notices.Contains(SaveNotice.CannotSave);
        using (var folder = new SaveFolder(_home.Path))
        {
            var progress = folder.Open("progress");
            Assert.Equal(coins, progress.Get("coins", 0));
            progress.Set("coins", 300);
            Assert.Equal(canSave, folder.Flush());
            Assert.Equal(notices, NoticesOf(folder));
        }
        // If nothing could be written, the next session must still find what this one started
        // with, and not the 300.
        Assert.Equal(canSave ? 300 : coins, With(static store => store.Get("coins", 0)));
        var damaged = new[] { latest, copy }.Count(static state => state is FileState.Damaged or FileState.FixedDamaged);
        // Damaged content is never thrown away. Stage writes it as one character, so each damaged
        // file is still found by its length of 1, whether renamed or not. Links are left out, or
        // their targets would count twice.
        Assert.Equal(damaged, Directory.GetFiles(_home.Path).Count(static file => new FileInfo(file) is { LinkTarget: null, Length: 1 }));
    }

    /// <summary>
    /// Turns the good file left by Save into the given state. The long name is used only for
    /// FixedDamaged.
    /// </summary>
    private void Stage(string file, FileState state, string longName)
    {
        if (state is not (FileState.Good or FileState.Fixed))
            System.IO.File.Delete(File(file));
        if (state == FileState.FixedDamaged)
        {
            System.IO.File.CreateSymbolicLink(File(file), File(longName));
            // From here on the steps work on the target of the link, as saving does. The obstacle
            // must therefore stand beside the target, not beside the link.
            file = longName;
        }
        if (state is FileState.Damaged or FileState.FixedDamaged)
            System.IO.File.WriteAllText(File(file), "{");
        if (state is FileState.Fixed or FileState.FixedDamaged)
            Directory.CreateDirectory(File(file + ".new"));
    }

    /// <summary>Before each session the times of both files stay, or the clock is set back, or copying the folder makes one file newer.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void Each_session_starts_from_the_last_one_whichever_file_could_be_written(int fileHours, int copyHours)
    {
        string?[] blocks = [null, "progress.json.new", "progress.previous.json.new"];
        // Three choices for each of three sessions give 27 sequences, run one after another as 81
        // sessions on the same files. Every change from one blocked file to another thus occurs.
        var sessions = from first in blocks from second in blocks from third in blocks select new[] { first, second, third };
        foreach (var (session, blocked) in sessions.SelectMany(static blocked => blocked).Index())
        {
            var inTheWay = blocked == null ? null : Directory.CreateDirectory(File(blocked));
            // The obstacle is already in place while reading. Each session must find the number
            // its predecessor saved, and the first finds the default of 0.
            Assert.Equal(session, With(static store => store.Get("session", 0)));
            Save("session", session + 1);
            inTheWay?.Delete();
            // The first session has no obstacle, so both files exist by the time their dates are
            // set. With hours of 1 and 0, the file looks newer even if only the copy was written
            // last.
            System.IO.File.SetLastWriteTimeUtc(File("progress.json"), DateTime.UtcNow.AddHours(fileHours));
            System.IO.File.SetLastWriteTimeUtc(File("progress.previous.json"), DateTime.UtcNow.AddHours(copyHours));
        }
    }

    [Theory]
    [InlineData("progress.json")]
    [InlineData("progress.previous.json")]
    public void One_file_that_cannot_be_read_is_named_and_kept_aside(string unreadable)
    {
        Save("coins", 100);
        // The 300 marks the file that will be locked: reading it as the value would be wrong, but
        // it must be kept.
        System.IO.File.WriteAllText(File(unreadable), """{ "coins": 300 }""");
        // A lock keeps even the system's administrator from reading. On Windows it would also keep the file from being renamed.
        var share = OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None;
        using (System.IO.File.Open(File(unreadable), FileMode.Open, FileAccess.ReadWrite, share))
        using (var folder = new SaveFolder(_home.Path))
        {
            Assert.Equal(100, folder.Open("progress").Get("coins", 0));
            Assert.True(folder.TryTakeNotice(out var notice, out var file));
            Assert.Equal((SaveNotice.Unreadable, unreadable), (notice, file));
            // Saving works despite the lock, and brings no further notice.
            Assert.True(folder.Flush());
            Assert.Empty(NoticesOf(folder));
        }
        // The lock is released by now, so the file can be read under its new name, with its
        // content unchanged.
        Assert.Contains("300", System.IO.File.ReadAllText(Assert.Single(Directory.GetFiles(_home.Path, "*unreadable*"))));
        Assert.Equal(100, With(static store => store.Get("coins", 0)));
    }

    [Fact]
    public void Without_a_readable_file_the_game_stops_and_leaves_both()
    {
        Save("coins", 100);
        using (System.IO.File.Open(File("progress.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (System.IO.File.Open(File("progress.previous.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (var folder = new SaveFolder(_home.Path))
            Assert.Contains(File("progress.json"), Assert.Throws<UserFacingException>(() => folder.Open("progress")).Message);
        // The 100 is still there once the locks are gone, so the refused start has not replaced
        // the files with empty ones.
        Assert.Equal(100, With(static store => store.Get("coins", 0)));
    }

    [Fact]
    public void An_unusable_folder_is_named_in_the_error()
    {
        // The outer folder is held open on purpose, since it is what makes the second one fail.
        using (new SaveFolder(_home.Path))
            Assert.Contains("in use", Assert.Throws<UserFacingException>(() => new SaveFolder(_home.Path)).Message);

        System.IO.File.WriteAllText(File("file"), "");
        Assert.Contains(File("file"), Assert.Throws<UserFacingException>(() => new SaveFolder(File("file"))).Message);
    }

    [Theory]
    [InlineData(null, null, null)]
    [InlineData("{}", "{", null)]
    [InlineData("{", "{}", SaveNotice.RestoredFromCopy)]
    [InlineData("{", null, SaveNotice.Lost)]
    [InlineData("{", "{", SaveNotice.Lost)]
    [InlineData("""{ "coins": 12.0 }""", null, SaveNotice.ValueSetAside)]
    [InlineData("""{ "\ud800": 1, "name": "\ud800" }""", null, SaveNotice.ValueSetAside)]
    public void Each_kind_of_damage_has_its_own_notice(string? latest, string? previous, SaveNotice? expected)
    {
        // Null means that the file does not exist at all, which differs from an empty or damaged
        // one.
        if (latest != null)
            System.IO.File.WriteAllText(File("progress.json"), latest);
        if (previous != null)
            System.IO.File.WriteAllText(File("progress.previous.json"), previous);
        using var folder = new SaveFolder(_home.Path);
        folder.Open("progress").Get("coins", 0);
        Assert.True(folder.Flush());
        // Exactly one notice or none is expected, even where a key and a value are both
        // unreadable. A damaged copy beside a good file is not reported.
        Assert.Equal(expected is { } notice ? [notice] : [], NoticesOf(folder));
    }

    /// <summary>
    /// Takes the notices out of the folder in their order, so a second call returns only those that
    /// came since.
    /// </summary>
    private static List<SaveNotice> NoticesOf(SaveFolder folder)
    {
        var notices = new List<SaveNotice>();
        while (folder.TryTakeNotice(out var notice, out _))
            notices.Add(notice);
        return notices;
    }
}
