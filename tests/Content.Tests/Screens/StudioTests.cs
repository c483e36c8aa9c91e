using Slipline.Studio;

namespace Slipline.Content.Tests.Screens;

public class StudioTests
{
    /// <summary>Only developers look at them, so a new dependency of a screen would break them unnoticed.</summary>
    [Fact]
    public void Every_screen_in_the_studio_can_be_built()
    {
        foreach (var subject in StudioSubjects.All.Where(static subject => subject.Name.StartsWith("ui/")))
        {
            var host = TestGame.Create();
            var failure = Record.Exception(() =>
            {
                subject.Build(host);
                host.Frame(TestGame.FrameSeconds);
            });
            Assert.True(failure == null, $"{subject.Name}: {failure}");
        }
    }
}
