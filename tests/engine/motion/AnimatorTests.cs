/*
 * Drives a UIAnimator through a small window with four states and reads back its state name, its
 * normalised time and what it did to the panel. The constructor gives the panel a position before
 * SetUp, and this is the value that states return to when they do not move it themselves. Frames
 * lets time pass at 30 frames a second, so frame counts translate directly into the lengths
 * written in the XML. The last test feeds faulty XML to the reader alone.
 */
using System.Xml;

namespace Quorel.Tests.Engine;

/// <summary>The rules of window animators, on which every wait of the game's state machines rests.</summary>
public sealed class AnimatorTests : SceneTest
{
    /// <summary>
    /// The states touch different properties, which shows what each puts back: In moves the
    /// position, Out fades and passes on to Gone, Gone hides the panel, and Low sets position and
    /// scale without a length.
    /// </summary>
    private const string Window = """
        <animator default="In">
          <state name="In" length="1"><track path="Panel" property="position" keys="0: 0 100; 1: 0 0" ease="linear"/></state>
          <state name="Out" length="0.5" next="Gone"><track path="Panel" property="alpha" keys="0: 1; 0.5: 0"/></state>
          <state name="Gone"><set path="Panel" active="false"/></state>
          <state name="Low"><set path="Panel" position="0 -50" scale="2"/></state>
        </animator>
        """;

    private readonly SceneObject parent, panel;
    private readonly UIAnimator animator;

    public AnimatorTests()
    {
        parent = SceneObject.Create("parent");
        var window = SceneObject.Create("Window", parent);
        panel = SceneObject.Create("Panel", window);
        panel.AddRect().AnchoredPosition = new(0, 7);
        animator = window.Add<UIAnimator>();
        animator.SetUp(AnimatorFile.Read("Window", Window));
    }

    [Fact]
    public void PlayingAStateAnswersAtOnceAndAskingAgainLetsItEnd()
    {
        Assert.Equal(("In", 0f), (animator.StateName, animator.NormalisedTime));
        Frames(30);
        Assert.True(animator.NormalisedTime >= 1);
        Frames();
        // Time runs on past 1 after the end, so waiting code can ask for more than 1 as well as
        // for at least 1.
        Assert.True(animator.NormalisedTime > 1);
        Assert.Equal("In", animator.StateName);

        animator.Play("Low");
        Assert.Equal(("Low", 0f), (animator.StateName, animator.NormalisedTime));
        Assert.Equal(new Vector2(0, -50), panel.Rect!.AnchoredPosition);
        for (int i = 0; i < 40; i++)
        {
            // Asking for the state that is already playing must not restart it, or a caller that
            // asks in every frame would wait for its end forever.
            animator.Play("Low");
            Frames();
        }
        Assert.True(animator.NormalisedTime >= 1);
        // With a start time given, the state does begin again. A negative one counts back from the
        // end: -0.25 becomes 0.75.
        animator.Play("Low", 0, 0);
        Assert.Equal(0, animator.NormalisedTime);
        animator.Play("Low", 0, -0.25f);
        Assert.Equal(0.75f, animator.NormalisedTime);
    }

    [Fact]
    public void BecomingShownStartsTheDefaultStateAnew()
    {
        animator.Play("Low");
        Frames(10);
        // The parent is hidden, not the window itself, so the animator must also notice what
        // happens above it.
        parent.IsActive = false;
        Frames(10);
        Assert.Equal("Low", animator.StateName);
        parent.IsActive = true;
        Assert.Equal(("In", 0f), (animator.StateName, animator.NormalisedTime));
        Assert.Equal(new Vector2(0, 100), panel.Rect!.AnchoredPosition);
        // Low had doubled the scale. In does not mention it, so it returns to the panel's own 1.
        Assert.Equal(Vector3.One, panel.LocalScale);
    }

    [Fact]
    public void SwitchedOffItFreezesAndGoesOnLater()
    {
        animator.Play("In", 0, 0.5f);
        animator.Enabled = false;
        Frames(10);
        Assert.Equal((0.5f, new Vector2(0, 50)), (animator.NormalisedTime, panel.Rect!.AnchoredPosition));
        // Advance works even while the animator is off: a quarter second of a one-second state
        // leads from 0.5 to 0.75, and the height from 50 to 25.
        animator.Advance(0.25f);
        Assert.Equal(new Vector2(0, 25), panel.Rect.AnchoredPosition);
        animator.Speed = 0;
        animator.Enabled = true;
        Frames(10);
        // Unlike becoming shown, being enabled does not go back to the default state. Speed 0
        // keeps the time still, so a restart would show.
        Assert.Equal(("In", 0.75f), (animator.StateName, animator.NormalisedTime));
    }

    [Fact]
    public void AStatePassesOnByItselfAndPutsBackWhatOthersMoved()
    {
        animator.Play("Out");
        // Out does not move the panel, so the 7 from the constructor is back at once, in place of
        // the 100 that In began with.
        Assert.Equal(new Vector2(0, 7), panel.Rect!.AnchoredPosition);
        // 14 frames are 0.467 s, just short of Out's half second; the next frame reaches it and
        // enters Gone.
        Frames(14);
        Assert.Equal("Out", animator.StateName);
        Assert.True(panel.IsActive);
        Frames();
        Assert.Equal("Gone", animator.StateName);
        Assert.False(panel.IsActive);
        animator.Play("In");
        Assert.True(panel.IsActive);
        Assert.Equal(1, panel.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void WhatAStateOnlySetsBelongsToTheGameAfterwards()
    {
        animator.Play("Low");
        // A set is applied on entering the state and not in each frame, so the game's own value
        // stays.
        panel.LocalScale = new(3);
        Frames(3);
        Assert.Equal(new(3), panel.LocalScale);
        // Pose shows another state's values without entering it, so the name remains Low.
        animator.Pose("In", 0);
        Assert.Equal(("Low", new Vector2(0, 100)), (animator.StateName, panel.Rect!.AnchoredPosition));
    }

    [Fact]
    [Provokes("Nowhere")]
    public void AnUnknownStateCountsAsEnded()
    {
        var log = new List<string>();
        void Hear(LogLevel level, string text) => log.Add(text);
        Log.Written += Hear;
        animator.Play("Nowhere");
        // Unhooked before the assertions, so that a failing one does not leave the handler on the
        // static event.
        Log.Written -= Hear;
        // The unknown name is kept and its time goes on, so code that waits for this state to end
        // does not hang.
        Assert.Equal("Nowhere", animator.StateName);
        Assert.True(animator.NormalisedTime >= 1);
        Frames();
        Assert.True(animator.NormalisedTime > 1);
        Assert.Contains("Nowhere", Assert.Single(log));
    }

    [Fact]
    public void SharedMovesChangeTheTemplatesOwnValues()
    {
        panel.LocalScale = new(2);
        animator.SetUp(AnimatorFile.Read("Moves", """
            <animator default="In"><state name="In"><move use="pop-in" path="Panel" at="0.1" length="0.2"/></state></animator>
            """));
        // The move starts at 0.1 and takes 0.2, which gives the state its length of 0.3 s, or nine
        // frames.
        Assert.Equal(0.3f, animator.Length, 4);
        Assert.InRange(panel.LocalScale.X, 1, 1.9f);
        Assert.Equal(0, panel.Get<CanvasGroup>()!.Alpha);
        Frames(9);
        // The move ends at the scale the panel had before SetUp, 2, and not at a fixed 1.
        Assert.Equal(2, panel.LocalScale.X, 4);
        Assert.Equal(1, panel.Get<CanvasGroup>()!.Alpha);
    }

    [Theory]
    [InlineData("""<state name="A"><track path="P" property="size" keys="0: 1 2 3"/></state>""", "1 2 3")]
    [InlineData("""<state name="A"><track path="P" property="alpha" keys="0: 1; 0: 0"/></state>""", "0: 0")]
    [InlineData("""<state name="A"><track path="P" property="weight" keys="0: 1"/></state>""", "weight")]
    [InlineData("""<state name="A"><set path="P" scale="1"/><move use="pop-in" path="P"/></state>""", "twice")]
    [InlineData("""<state name="A"><move use="fly"/></state>""", "fly")]
    [InlineData("""<state name="A" next="B"/>""", "\"B\"")]
    [InlineData("""<state name="A" lenght="1"/>""", "lenght")]
    [InlineData("""<state name="A" length="0.1"><track property="alpha" keys="0: 1; 0.2: 0"/></state>""", "behind")]
    public void FaultsNameTheirLine(string state, string said)
    {
        var fault = Assert.Throws<XmlException>(() => AnimatorFile.Read("X", $"<animator default=\"A\">\n\n{state}</animator>"));
        Assert.Equal(3, fault.LineNumber);
        Assert.Contains(said, fault.Message);
    }
}
