/*
 * Checks how a change of language reaches the text provider, the language service, the labels and
 * the text checker. All of them read from one in-memory set of tables, whose gate can hold a load
 * open and whose broken language makes a load fail, so a test can look at the state in the middle
 * of a change. The constructor brings the game up in en, and the tests then move to uk, which has
 * index 1. A text such as "Race in uk" carries its language code, so an assert shows which table a
 * value came from.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class LanguageTests : ScreenFixture
{
    private readonly Tables _tables = new();
    private readonly SessionOnlySaveLoad _saved = new();
    private readonly PlatformLocalizationProvider _texts;
    private readonly ChangeLanguageService _languages;

    public LanguageTests()
    {
        Register(
            "indicator",
            () =>
            {
                var root = new SceneObject("indicator", new RectTransform());
                return root.Add(new LoadingIndicatorScreen { BlockInputHolder = new SceneObject("block", root, new RectTransform()) });
            }
        );
        _texts = new PlatformLocalizationProvider(_tables);
        _languages = new ChangeLanguageService(_saved, Screens, _texts, new PlatformDefaultSystemLanguage(_tables));
        // Set before the first pass runs, so the tests start from en and picking index 1 is a real
        // change.
        _tables.SelectedLanguage = "en";
        Host.Run(new LocalizationFirstPassLoader(_texts, _languages).LoadAsync());
    }

    private string Race => _texts.GetLocalizationOrDefault("Game", "Race");

    [Fact]
    public void A_change_is_saved_and_told_while_nothing_can_be_pressed()
    {
        var told = 0;
        _languages.onLanguageChanged += () => told++;
        // With the gate closed the load cannot end, so the blocked input and the old text can be
        // checked before SetResult lets it go on.
        _tables.Gate = new TaskCompletionSource();
        var change = _languages.SelectLanguageAsync(1);
        Assert.True(Screens.FindUI<LoadingIndicatorScreen>()!.BlockInputHolder.ActiveInHierarchy);
        Assert.Equal("Race in en", Race);
        _tables.Gate.SetResult();
        Host.Run(change);
        Assert.Equal(
            ("Race in uk", 1, "uk", "Українська"),
            (Race, told, _languages.SelectedLanguageCode, _languages.GetLocalizedLanguageNameAt(1))
        );
        Assert.False(Screens.IsShown<LoadingIndicatorScreen>());
        // Picking the current language again, or index 9 when there are two languages, gives back
        // a task that is already complete.
        Assert.True(_languages.SelectLanguageAsync(1).IsCompleted && _languages.SelectLanguageAsync(9).IsCompleted);
        Assert.Equal("Undefined", _languages.GetLocalizedLanguageNameAt(9));
    }

    [Fact]
    public void A_language_that_cannot_be_loaded_changes_nothing()
    {
        _tables.Broken = "uk";
        // The error reaches the caller, but the indicator must still be gone afterwards, or its
        // input block would stay on the screen.
        Assert.Throws<IOException>(() => Host.Run(_languages.SelectLanguageAsync(1)));
        Assert.Equal(("Race in en", "en"), (Race, _languages.SelectedLanguageCode));
        Assert.False(Screens.IsShown<LoadingIndicatorScreen>());
    }

    [Fact]
    public void A_late_table_of_the_old_language_is_dropped()
    {
        _tables.Gate = new TaskCompletionSource();
        // This load is for en and stops at the gate. The fake looks at Gate when a load starts, so
        // clearing the property lets the uk load through while this one still waits on the gate
        // kept in the local variable.
        var late = _texts.LoadTableAsync("Game");
        var gate = _tables.Gate;
        _tables.Gate = null;
        Host.Run(_texts.ChangeLanguageAsync("uk"));
        gate.SetResult();
        Host.Run(late);
        Assert.Equal("Race in uk", Race);
    }

    [Fact]
    public void Labels_follow_the_language_at_once_or_when_they_are_shown()
    {
        // A hidden label keeps its old text until it is active again, and a key without a
        // translation leaves the text as it was.
        var (seen, hidden, unknown) = (AddLabel("Race"), AddLabel("Race"), AddLabel("Nothing"));
        hidden.SceneObject.SetActive(false);
        Host.Run(_languages.SelectLanguageAsync(1));
        Assert.Equal(("Race in uk", "Race in en", "as built"), (seen.Text, hidden.Text, unknown.Text));
        hidden.SceneObject.SetActive(true);
        Assert.Equal("Race in uk", hidden.Text);
    }

    [Fact]
    public void The_checker_steps_through_all_texts_in_a_language_of_its_own()
    {
        var label = AddLabel("Race");
        var checker = label.SceneObject.Add(new TextLocalizerChecker { Tables = _tables });
        Host.RunFrames(2);
        checker.NextKey();
        Assert.Equal(("Race", "Race in en"), (checker.Key, label.Text));
        // The table has a single key, so the second step wraps round to it.
        checker.NextKey();
        Assert.Equal("Race", checker.Key);
        // The service stays on en and the label is disabled, so the new texts can only come from
        // the checker's own index into Languages.
        label.Enabled = false;
        foreach (var (index, text) in new[] { (1, "Race in uk"), (0, "Race in en") })
        {
            checker.LanguageIndex = index;
            Host.RunFrames(2);
            Assert.Equal(text, label.Text);
        }
        Assert.Equal("Race in uk", new PlatformLocalizationEditorDataProvider(_tables).FindTranslation("uk", "Race"));
    }

    private Label AddLabel(string key)
    {
        var item = new SceneObject(key, new RectTransform());
        var label = item.Add(new Label { Font = null!, Text = "as built" });
        var localizer = item.Add(new TextLocalizer { Key = key });
        localizer.SetDependencies(_texts, _languages);
        // The item joins the canvas last, when the localizer already has its key and dependencies.
        item.Transform.SetParent(Canvas.Transform, keepWorldPlace: false);
        return label;
    }

    private sealed class Tables : IStringTables
    {
        IReadOnlyList<string> IStringTables.Tables => ["Game"];
        public IReadOnlyList<string> Languages { get; } = ["en", "uk"];
        public string? SelectedLanguage { get; set; }
        public TaskCompletionSource? Gate { get; set; }
        public string? Broken { get; set; }

        /// <summary>
        /// Waits first and checks for the broken language second, so a load can be held open and
        /// still fail afterwards.
        /// </summary>
        public async Task<IReadOnlyDictionary<string, string>> LoadTableAsync(string tableName, string languageCode)
        {
            if (Gate != null)
                await Gate.Task;
            if (languageCode == Broken)
                throw new IOException("damaged");
            return new Dictionary<string, string> { ["Race"] = $"Race in {languageCode}" };
        }
    }
}
