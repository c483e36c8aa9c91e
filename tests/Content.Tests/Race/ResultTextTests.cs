/*
 * Checks that finish reasons and reward ids have English texts, by walking through the values of
 * their enums. A value added without a text therefore fails here. Both tests create the naming
 * service themselves, over a stub that looks keys up in the game's English texts.
 */
using Slipline.Content.Texts;
using Slipline.Game.Foundation;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.Race;

/// <summary>The bound services give the finish screen no reasons and reward names, so that these tests bind others.</summary>
public class ResultTextTests
{
    private static readonly IReadOnlyDictionary<string, string> English = GameTexts.Read("en");

    /// <summary>
    /// The second argument of the call is the text's key. A key without an English text gives an
    /// empty text, not an exception.
    /// </summary>
    private static readonly ILocalizationProvider Localization = Stub.Of<ILocalizationProvider>(
        static (_, arguments) => English.GetValueOrDefault((string)arguments[1]!, "")
    );

    [Fact]
    public void Every_way_to_end_a_race_that_a_player_may_ask_about_is_named()
    {
        var reasons = new FinishReasonStringCreator(Localization);
        // The list is exact: these two reasons, in the order of the enum, must have no text.
        Assert.Equal(
            [WinReason.traffic_weave_time_finished, WinReason.drift_event_time_finished],
            Enum.GetValues<WinReason>().Where(reason => !reasons.HasWinReasonToString(reason))
        );
        Assert.Equal("Crashed", reasons.LoseReasonToString(LoseReason.crashed));
    }

    [Fact]
    public void Every_reward_is_named()
    {
        var names = new RewardHolderIdToNameService(new DebugGameLogger(), Localization);
        var named = Enum.GetValues<RewardUIHolderId>().Except([RewardUIHolderId.DriftCampaign]).ToList();
        Assert.All(named, id => Assert.True(names.HasNameFor(id), id.ToString()));
        Assert.Distinct(named.Select(names.CalculateNameOf));
    }
}
