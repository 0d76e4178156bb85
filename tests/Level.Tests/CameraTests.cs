namespace Level.Tests;

/// <summary>In Elmaq 05, the camera fits into the elephant's ear before there is anything to show. The walkthrough doesn't try that.</summary>
public class CameraTests
{
    const int Camera = 3, CameraTaken = 7, CameraTakenBack = 14;

    [TestCase(Manner.Straight)]
    [TestCase(Manner.Reenters)]
    public void A_camera_that_is_plugged_in_too_early_is_taken_back_and_the_level_won(Manner manner)
    {
        bool wasTakenBack = false;
        using var player = new LevelPlayer("Elmaq_05");
        player.StepDone = step =>
        {
            if (step.stepIndex == CameraTaken) PlugIn(player);
            if (step.stepIndex == CameraTakenBack) wasTakenBack = Inventory.instance.checkCanUseToolById(Camera);
        };
        player.Play(manner);
        Assert.That(wasTakenBack);
    }

    static void PlugIn(LevelPlayer player)
    {
        player.GoTo("05_4");
        player.GoTo("05_5");
        var clock = RoomManager.instance.CurrentRoomPart!;
        foreach (var key in clock.Locks[0].SolvingGestures.ToList()) player.Press(key.Button);
        player.Choose(Camera);
        player.Press(clock.Hints.Target("OpenBtn0")!);
        Assert.That(Inventory.instance.checkCanUseToolById(Camera), Is.False);
        Assert.That(GameManager.instance!.CurRoomSteps[CameraTakenBack].HasFinish, Is.False, "hints lead to the camera");
    }
}
