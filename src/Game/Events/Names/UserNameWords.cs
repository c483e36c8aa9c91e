namespace Slipline.Game.Events;

/// <summary>The words that rivals' names are made of. A table's size and order decide which name a row gets.</summary>
internal static class UserNameWords
{
    /// <summary>426 given names and family names.</summary>
    public static readonly IReadOnlyList<string> UniqueNamesPool = Words(
        """
        Alex Taylor Jordan Abel Ada Adam Adela Adrian Agnes Aiden Aiko Aisha Akira Alan Alba Albert Alec Alena Alfie Alice Alina
        Alma Amara Amir Amy Anders Andre Anika Anna Anton Aria Ariel Arjun Arlo Arne Arthur Asha Astrid Aurora Ava Avery Axel Ayla
        Bao Basil Bea Bella Ben Benno Berta Bianca Bjorn Blake Bodhi Boris Bram Brenda Brian Brooke Bruno Caleb Callum Camila Carla
        Carlos Carmen Casey Cato Cecil Celia Chen Chloe Chris Cian Clara Cleo Cody Colin Cora Cosmo Craig Cyril Dalia Damon Dana
        Daniel Dante Daria Dario David Dean Delia Denis Diana Diego Dina Dmitri Dora Drew Duncan Dylan Eden Edgar Edith Eero Elena
        Eli Elias Elliot Elsa Emil Emma Enid Eric Erin Esme Ethan Eva Evan Ezra Fabio Farah Felix Femi Fern Finn Fiona Flora Frank
        Freya Frida Gabe Gavin Gemma Georg Gia Gina Glen Goran Grace Greta Gus Hank Hanna Harper Harry Hazel Heidi Helen Henry Hiro
        Holly Hugo Ian Ida Idris Igor Ilse Imani Ines Ingrid Irene Iris Isaac Isla Ivan Ivy Jack Jade Jamal James Jana Jasper Javier
        Jean Jenna Jesse Jin Joel Jonas Jorge Josie Juan Jude Julia June Kai Kamal Kara Karim Karl Kate Keira Kenji Kevin Kim Kira
        Klaus Kofi Kyle Lana Lara Lars Laura Leah Lena Leo Leon Levi Liam Lila Lina Linus Logan Louis Luca Lucy Luis Luna Lydia Mads
        Maeve Malik Mara Marco Maria Marta Mateo Max Maya Mei Mia Mika Milan Milo Mina Mira Molly Nadia Naomi Nate Neil Nell Nico
        Nils Nina Noah Noel Nora Odin Olga Oliver Omar Oona Orla Oscar Otto Owen Pablo Paige Paolo Paula Pavel Pedro Petra Philip
        Pia Piotr Priya Quinn Rafa Ravi Remy Rena Rhys Riley Rita Robin Rohan Roman Rory Rosa Rowan Ruby Rudy Ruth Ryan Sage Sam
        Sara Sasha Sean Selma Sergio Silas Simon Sofia Sonja Soren Stella Sven Talia Tara Tariq Tess Theo Tiago Tilda Timo Toby
        Tomas Troy Uma Uri Vera Victor Viola Vito Wade Wanda Will Wren Xavier Xena Yara Yuki Yuri Yusuf Zack Zeno Zoe Alvarez Archer
        Baker Barnes Becker Berg Bishop Blanc Brandt Brooks Bruni Carter Castro Chapman Clarke Conti Costa Cruz Dalton Diaz Duarte
        Dubois Duval Ellis Evans Farrell Fischer Fleming Flores Foster Garcia Gomez Graham Gray Greco Hale Hansen Hayes Holm Hughes
        Ibarra Ito Jansen Jensen Keller Khan Klein Koval Kowalski Lambert Larsen Lopez Lund Marsh Mendes Meyer Moreau Mori Murphy
        Nagy Novak Nunes Okafor Olsen Ortiz Palmer Park Patel Pereira Petrov Porter Ramos Reed Reyes Rivera Rocha Romano Santos Sato
        Silva Singh Sousa Stone Tanaka Torres Turner Vargas Vega Vogel Walsh Weber Wells Yang Young Ziegler
        """
    );

    /// <summary>210 words that stand before a name.</summary>
    public static readonly IReadOnlyList<string> NickPrefixes = Words(
        """
        xX The Mr Ms Turbo_ Swift Rapid Quick Speedy Nimble Agile Brisk Zippy Snappy Hasty Flying Gliding Sliding Rolling Racing
        Drifting Cruising Coasting Roaming Dashing Soaring Zooming Spinning Weaving Sideways Flatout Redline Apex Nitro_ Boost
        Drift Slip Grip Pit Lap Rally_ Track Gear Rev Torque Piston Camber Chicane Hairpin Kerb Asphalt Tarmac Gravel
        Highway Harbour Canyon Coastal Urban Metro Desert Arctic Tropic Island River Valley Forest Prairie Tundra Meadow Summit
        Lagoon Glacier Autumn Winter Summer Spring Midnight Sunset Sunrise Dawn Dusk Twilight Noon Lunar Solar Astro Cosmic Stellar
        Orbit Comet Nova Neon Laser Pixel Retro Cyber Hyper Ultra Mega Micro Proto Quantum Vector Static Electric Magnetic Amber
        Azure Cobalt Copper Coral Crimson Emerald Golden Indigo Ivory Lilac Lime Maroon Mint Ochre Olive Onyx Scarlet Teal Violet
        Misty Foggy Rainy Snowy Stormy Sunny Windy Cloudy Frosty Breezy Dusty Sandy Rusty Shiny Glossy Smooth Velvet Marble Granite
        Brave Bold Calm Clever Cosy Daring Eager Fancy Gentle Happy Humble Jolly Keen Lucky Merry Mighty Noble Plucky Proud Quiet
        Sleepy Steady Witty Zesty Lofty Mellow Cheery Dapper Chill Epic Rare Pro Rookie Casual Captain Major Chief Doctor Prof Coach
        Pilot Baron Duke Lady Sir Agent Scout Cadet Skipper Cool Super Real Jazzy Almost Always Maybe Simply Totally Peppy Hey Dr DJ El
        Le Nifty
        """
    );

    /// <summary>212 words that stand behind a name. One row in eight shows such a word alone, so few are numbers or tags.</summary>
    public static readonly IReadOnlyList<string> NickSuffixes = Words(
        """
        Xx 99 1337 Driver Drifter Rider Runner Cruiser Chaser Glider Slider Weaver Dodger Pacer Sprinter Rookie Champ Legend Hero
        Wizard Knight Ranger Nomad Voyager Pilot Captain Fan Crew Club Garage Motors Works Wheels Tyres Gears Clutch Piston Spoiler
        Axle Spark Throttle Apex Chicane Hairpin Corner Lap Lane Line Grid Flag Podium Trophy Medal Finish Sprint Drift Slide Skid
        Boost Nitro Turbo Zoom Vroom Dash Rush Bolt Streak Blur Breeze Gust Storm Thunder Cyclone Meteor Rocket Orbit Nebula Quasar
        Photon Pulse Wave Tide Ember Frost Shadow Echo Mirage Otter Badger Bison Cheetah Condor Coyote Crane Dingo Dolphin Eagle Elk
        Ferret Finch Gazelle Gecko Goose Hare Heron Ibex Iguana Jackal Koala Lemur Llama Lynx Magpie Marmot Mantis Moose Narwhal
        Newt Ocelot Orca Osprey Owl Panda Parrot Pelican Puffin Quail Rabbit Raven Seal Sloth Sparrow Squid Stork Swan Tapir Tiger
        Toucan Turtle Walrus Wombat Yak Zebra Falcon Meerkat Lobster Bagel Biscuit Cookie Mango Noodle Pancake Pretzel Waffle Pixel
        Byte Combo Quest Level Plays Online Prime Plus One Two Five Seven Nine Zero Lantern Anchor Kettle Pepper 07 Saffron
        Maple Cedar 21 Willow Thistle Clover 42 Acorn 64 77 Ripple Whistle 101 Fiddle Banjo 360 404 Cello Tango Polka Samba _GG
        Jigsaw _TV Juggler _Pro _Jr Kite Balloon Teapot _V8 Marmalade _RPM Pocket Puddle J Z
        """
    );

    private static string[] Words(string text) => text.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
