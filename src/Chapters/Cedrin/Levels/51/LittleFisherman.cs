using System.Numerics;

/// <summary>A man as small as a thumb. The player carries him from place to place. A short tap sends him to work where he stands.</summary>
sealed class LittleFisherman
{
    const float Reach = 150;            // how close to a place the player must let go of him
    const int Carried = 4;              // his look while the player carries him

    readonly BaseButton man;
    readonly SceneObject[] spots, rings, looks, thoughts;
    readonly Action<int> keep;
    readonly Action look;
    readonly Touch hand;
    bool isCarried;

    /// <param name="spots">His places. He lands on the first one and never goes back there.</param>
    /// <param name="rings">Lights on the other places, for the time when the player carries him.</param>
    /// <param name="looks">His pictures: one for each place, then one for being carried.</param>
    /// <param name="thoughts">Pictures of the things that he lacks.</param>
    /// <param name="keep">Called when he has moved to another place.</param>
    /// <param name="look">Shows him as he looks at his current place.</param>
    public LittleFisherman(BaseButton man, SceneObject[] spots, SceneObject[] rings, SceneObject[] looks, SceneObject[] thoughts,
        Action<int> keep, Action look, Action tap)
    {
        (this.man, this.spots, this.rings, this.looks, this.thoughts, this.keep, this.look) = (man, spots, rings, looks, thoughts, keep, look);
        hand = new(man, take: () => isCarried = false, pull: Follow, drop: LetGo, tap: tap);
    }

    public int Place { get; private set; }

    public void Stand(int place)
    {
        Place = place;
        man.Position = spots[place].Position;
        rings.Only(-1);
        look();
    }

    /// <summary>Puts the man at a place at once, with a hop.</summary>
    public void Go(int place)
    {
        if (place != Place)
        {
            Stand(place);
            keep(place);
        }
        Think();
    }

    public void Think()
    {
        Muse();
        man.StopTweens();
        man.Hop(0);
    }

    /// <summary>Ends the touch. The press was for his work and must not lift him.</summary>
    public void Rest() => hand.Lose();

    void Follow()
    {
        if (!isCarried)
        {
            if (hand.IsTap) return;
            isCarried = true;
            AudioManager.instance.PlayNewSound("hm.up51");
            looks.Only(Carried);
            thoughts.Only(-1);
            foreach (var ring in rings) ring.Visible = true;
            man.Raise();
        }
        hand.Carry(new(60, 130, 1220, 700));
    }

    void LetGo()
    {
        if (!isCarried) return;
        isCarried = false;
        man.Raise(false);
        int nearest = Enumerable.Range(1, spots.Length - 1).MinBy(spot => Vector2.Distance(spots[spot].Position, man.Position));
        bool isNear = Vector2.Distance(spots[nearest].Position, man.Position) <= Reach;
        Stand(isNear ? nearest : Place);
        if (isNear) keep(nearest);
        Muse();
    }

    /// <summary>Plays a sound for his thought, except for the first one, about where to go.</summary>
    void Muse()
    {
        if (thoughts.Skip(1).Any(thought => thought.Visible)) AudioManager.instance.PlayNewSound("pvr_sixiangqipao");
    }
}
